-- Balloons bring the pictures up; the child pops the one that the mascot names.
Balloons = class("English.Balloons", Game)
Balloons.task = "balloons"

function Balloons:Begin() self:Next() end

function Balloons:Next()
  self:Clear()
  local wanted = self.words[self.won + 1]
  for i, word in ipairs(self:Choices(wanted, 4)) do
    local x, y = (i - 2.5) * 196, i % 2 == 0 and 40 or -70
    local balloon = self:Tile(word, x, -520, function(tile) self:Pop(tile, word) end)
    balloon:SetSize(Vec2(190, 320))
    balloon:Get("Image").picture = "Sprites/EnglishLesson/balloon" .. i
    balloon:Child("picture"):SetSize(Vec2(108, 108))
    balloon:Child("picture"):SetAnchoredPosition(Vec2(0, 56))
    MoveLocalTo(balloon, { x, y - 40 }, { time = 1 + i * 0.15, ease = "OutBack" })
  end
  self:Ask(wanted)
end

function Balloons:Pop(balloon, word)
  if not self.wanted then return end
  if word ~= self.wanted then return self:Wrong(balloon, word) end
  self:Win(balloon)
  self:Sound("pop")
  ScaleTo(balloon, { 1.4, 1.4 }, { time = 0.15 })
  FadeTo(balloon, 0, { time = 0.15 })
  for _, other in ipairs(self.field:Children()) do
    MoveLocalTo(other, { other:AnchoredPosition().x, 560 }, { time = 1, delay = 0.15, ease = "InQuad" })
  end
end
