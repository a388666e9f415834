-- What the games of the English lessons share. A game builds on this class: `Begin` starts it, `Hint` gives the name
-- of what is to be touched next, and each `Win` earns a star. With the last star the lesson is complete.
Game = class("English.Game", LessonGame)

function Game:Start()
  self.words, self.won, self.idle = {}, 0, Game.Patience - 4
  for text in self:GetStringParam("words", ""):gmatch("[^|]+") do
    table.insert(self.words, { id = #self.words + 1, text = text })
  end
  self.words = Game.Shuffled(self.words)
  self.field, self.finger = self.object:Child("field"), self.object:Child("finger")
  self.voice, self.effects = self.object:Get("AudioSource"), self.object:Child("effects"):Get("AudioSource")
  self.panda, self.prompt = self.object:Child("panda"):Get("Armature"), self.object:Child("prompt")
  self.prompt:Get("Button").click:Add(function() self:Repeat() end)
  self:ShowStars(self.goal or #self.words)
  StartTask(self, function()
    Wait(0.6)
    self.panda:Play("talk", 1)
    self:SayAndWait("Audios/English/Lesson/" .. self.task)
    self:Begin()
  end)
end

function Game:Say(word) self.voice:Play("Audios/Words/" .. word.id) end

function Game:Ask(word)
  self.wanted = word
  self.prompt:SetActive(true)
  self.prompt:Child("word"):Get("Text").text = word.text
  self:Repeat()
end

function Game:Repeat()
  if not self.wanted then return end
  self.panda:Play("talk", 1)
  self:Say(self.wanted)
end

function Game:Update()
  if not self.finger then return end
  self:Watch()
  if self.reminded > 0 then self:Point(self:Wanted()) end
end

function Game:Wanted()
  local hint = not self.over and self:Hint()
  return hint and self.field:Child(hint)
end

function Game:Remind(wanted)
  if self.reminded == 1 then self:Repeat() end
  LessonGame.Remind(self, wanted)
end

function Game:Point(target) self.finger:SetPosition(target:Position()) end
function Game:Hint() return self.wanted and "word" .. self.wanted.id end

-- The right word and some wrong ones, shuffled.
function Game:Choices(word, count)
  local list = { word }
  for _, other in ipairs(Game.Shuffled(self.words)) do
    if other ~= word and #list < count then table.insert(list, other) end
  end
  return Game.Shuffled(list)
end

function Game:Tile(word, x, y, tapped)
  local tile = Create("EnglishPrefabs/Lesson/Tile", self.field)
  tile:SetName("word" .. word.id)
  tile:SetAnchoredPosition(Vec2(x, y))
  tile:Child("picture"):Get("Image").picture = "Sprites/Words/" .. word.id
  if tapped then tile:Get("Button").click:Add(function() tapped(tile) end) end
  LessonGame.PopIn(tile)
  return tile
end

-- After a wrong choice, the chosen picture's own word is said.
function Game:Wrong(tile, word)
  self:Wobble(tile)
  self:Say(word)
end

-- Gives a star for a right answer, then calls the game's `Next`, or ends the game after the last star.
function Game:Win(from)
  self.won, self.wanted = self.won + 1, nil
  self.over = self.won == #self.stars
  self:Sound("right")
  self:FlyStar(from, self.stars[self.won])
  local isLast = self.over
  StartTask(self, function()
    Wait(1.2)
    if isLast then self:Finish() elseif self.Next then self:Next() end
  end)
end

function Game:Clear()
  while self.field:ChildCount() > 0 do Destroy(self.field:Child(0)) end
end

function Game:Finish()
  self:Celebrate()
  LevelSceneHelper.Complete()
end
