-- A literacy game: balloons rise, and the child pops those with the lesson's character.
Balloons = class("Lesson.Balloons", Lesson)
Balloons.goal, Balloons.complete = 4, "CompletePractise"

function Balloons:Begin()
  self.field, self.sample, self.lanes = self.object:FindBelow("field"), self.object:FindBelow("sample"), 0
  self:Ask()
  Lesson.TextOf(self.object:FindBelow("bubble")).text = self.word.character
  while not self.over do
    self:Rise()
    Wait(1.1)
  end
end

function Balloons:Ask() self.word:Prompt("Lesson/pop", false) end

function Balloons:Rise()
  self.lanes = self.lanes + 1
  local entry = self.lanes % 2 == 1 and self:Own() or self:Others(1)[1]
  local balloon, size = Clone(self.sample, self.field), self.field:Size()
  local x = ((self.lanes * 2) % 5 - 2) * size.x / 5
  Lesson.TextOf(balloon).text = entry.character
  balloon:Get("Image").picture = "Sprites/Lesson/balloon_"
    .. ({ "literacy", "pinyin", "english", "math", "knowledge" })[self.lanes % 5 + 1]
  balloon:SetAnchoredPosition(Vec2(x, -480))
  balloon:SetActive(true)
  balloon:SetName(entry.own and "right" or "wrong")
  balloon:Get("Button").click:Add(function()
    if self.over or entry.done then return end
    if not entry.own then return self:Wrong(balloon, entry) end
    entry.done = true
    balloon:SetName("popped")
    self.word:Sound("pop")
    self.word:Say()
    self:Star(balloon)
    StopTweens(balloon)
    ScaleTo(balloon, { 1.4, 1.4 }, { time = 0.15 })
    FadeTo(balloon, 0, { time = 0.15, done = function() Destroy(balloon) end })
    if self.won == self.goal then self:Finish() end
  end)
  MoveLocalTo(balloon, { x, 480 }, { time = 7, ease = "Linear", done = function() Destroy(balloon) end })
end
