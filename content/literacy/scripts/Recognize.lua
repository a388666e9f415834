-- An object turns into its Chinese character, or a gift box opens; then the child says the character, three times.
Recognize = class("Lesson.Recognize", Lesson)
Recognize.goal, Recognize.complete = 3, "CompleteRecognize"

function Recognize:Begin()
  self.card, self.finger = self.object:FindBelow("card"), self.object:FindBelow("finger")
  self.thing, self.character = self.card:Child("thing"), self.card:Child("character")
  if self.word.hasPicture then self.thing:Get("Image").picture = self.word.picture end
  self.thing:SetActive(true)
  self.character:Get("Text").text = self.word.character
  self.card:Child("pinyin"):Get("Text").text = self.word.pinyin
  PunchScale(self.thing, 0.2, { time = 0.5 })
  self.card:Get("Button").click:Add(function() self:Tapped() end)
  self.finger:SetActive(true)
  self.ready = true
end

function Recognize:Tapped()
  if not self.ready or self.over then return end
  self.ready = false
  self.finger:SetActive(false)
  StartTask(self, function()
    if not self.turned then self:Turn() end
    self.panda:Play("talk", 1)
    self.word:Say()
    PunchScale(self.character, 0.15, { time = 0.5 })
    Wait(1.2)
    self.object:FindBelow("bubble"):SetActive(true)  -- the bubble tells the child to speak
    Wait(1.3)
    self:Star(self.character)
    self.object:FindBelow("bubble"):SetActive(false)
    if self.won == self.goal then return self:Finish() end
    self.finger:SetActive(true)
    self.ready = true
  end)
end

function Recognize:Turn()
  self.turned = true
  self.word:Sound("pop")
  ScaleTo(self.thing, { 0, 1 }, { time = 0.25, ease = "InQuad" })
  Wait(0.25)
  self.character:SetActive(true)
  self.character:SetLocalScale(Vec3(0, 1, 1))
  ScaleTo(self.character, { 1, 1 }, { time = 0.35, ease = "OutBack" })
  self.card:Child("pinyin"):SetActive(true)
  Wait(0.4)
end

-- The built-in levels have a film, which plays before the next module.
function Recognize:Leaving()
  local isWhole = LevelSceneHelper.playType == "Normal"
  if isWhole and LevelSceneHelper.LevelId <= 5 then LevelSceneHelper.LoadVideo("lesson.mp4", false) end
end
