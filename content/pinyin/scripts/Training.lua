-- One level of the syllable training: the child hears a word and chooses the missing part of its pinyin, with one try
-- for each question. The package adds `count` and `words`; the first of a word's options is the right one.
Training = class("Pinyin.Training", LessonGame)

function Training:Part(name) return self.object:FindBelow(name) end
function Training:Say(path) AudioHelper.PlayAudio(self:Part("voice"):Get("AudioSource"), path) end
function Training:Sound(name) AudioHelper.PlayAudio(self.object:Get("AudioSource"), "Effects/" .. name) end

function Training:Start()
  self.list, self.details, self.wrong, self.dots = LessonGame.Shuffled(self.words), {}, 0,
  { self:Part("dots"):Child(0) }
  for i = 2, self.count do self.dots[i] = Clone(self.dots[1], self:Part("dots")) end
  self.panda = self:Part("panda"):Get("Armature")
  self:Part("btnListen"):Get("Button").click:Add(function() self:SayWord() end)
  for i = 1, 4 do self:Part("option" .. i):Get("Button").click:Add(function() self:Answer(i) end) end
  self:Next()
  self:Say("Train/task")
  StartTask(self, function()
    Wait(3.6)
    if #self.details == 0 then self:SayWord() end
  end)
end

function Training:SayWord()
  self.panda:Play("talk", 1)
  self:Say("Exam/1200/" .. self.word.id)
end

function Training:Write(name, words)
  local part = self:Part(name)
  part:SetActive(words ~= "")
  part:Get("Text").text = words
end

function Training:Paint(index, colour, ink)
  local option = self:Part("option" .. index)
  option:Child("face"):Get("Image").picture = "Sprites/Ui/Button/" .. colour
  option:Child("caption"):Get("Text").color = ink
end

function Training:Next()
  local word = self.list[#self.details + 1]
  self.word, self.options, self.isOpen = word, LessonGame.Shuffled(word), true
  self:Part("picture"):Get("Image").picture = "Sprites/" .. word.id
  self:Write("character", word.character)
  self:Write("before", word.before)
  self:Write("after", word.after)
  self:Part("asked"):Get("Text").text = "?"
  for i, option in ipairs(self.options) do
    self:Paint(i, "white", "#3B3A5A")
    self:Part("option" .. i):Child("caption"):Get("Text").text = option
  end
  self.dots[#self.details + 1]:Get("Image").color = "#4FB5F5"
  PunchScale(self:Part("card"), 0.04, { time = 0.3 })
end

-- The place of the right option, for tools that play the level.
function Training:RightOption()
  for i, option in ipairs(self.options) do
    if self.isOpen and option == self.word[1] then return i end
  end
  return 0
end

function Training:Answer(index)
  if not self.isOpen then return end
  local word, right = self.word, self:RightOption()
  local isRight = index == right
  self.isOpen, self.wrong = false, self.wrong + (isRight and 0 or 1)
  -- In the results that are sent to the server, isRight is 1 for a wrong answer.
  self.details[#self.details + 1] =
    ('{"word":"%s %s","isRight":%d,"selectIndex":%d,"answer_letters":"%s","selectStrs":["%s"]}'):format(
      word.before .. word[1] .. word.after, word.character, isRight and 0 or 1, index - 1, word[1],
      table.concat(self.options, '","'))

  self:Part("asked"):Get("Text").text = word[1]
  self:Paint(right, "english", "#FFFFFF")
  self.dots[#self.details]:Get("Image").color = isRight and "#5CC98A" or "#FFB545"
  self:Sound(isRight and "right" or "wrong")
  if isRight then self.panda:Play("happy", 1) else PunchTurn(self:Part("option" .. index), 8, { time = 0.5 }) end
  PunchScale(self:Part("option" .. right), 0.15, { time = 0.4 })
  StartTask(self, function() self:GoOn(isRight) end)
end

function Training:GoOn(wasRight)
  Wait(0.9)
  if not wasRight then
    self:SayWord()
    Wait(1.3)
  end
  if #self.details < self.count then
    self:Next()
    return self:SayWord()
  end
  TrainLevelManager.getInstance():ShowTrainingResult(('{"rightCount":%d,"errCount":%d,"details":[%s]}'):format(
    self.count - self.wrong, self.wrong, table.concat(self.details, ",")))
end
