-- What the games of a pinyin lesson share. The package's table `Rounds` has the questions of its three scenes. A game
-- shows one by `Show(round)`, names in `wanted` what is to be tapped, and calls `Solved`.
Game = class("Pinyin.Game", LessonGame)

local MusicSwitch = "Spell_Course_Bg_Audio_Switch"
local mistakes, hasMusic = 0, Preferences.GetInt(MusicSwitch) == 1

function Game:Part(name) return self.object:FindBelow(name) end

function Game:Start()
  self.number = tonumber(self:GetStringParam("number", "1"))
  self.rounds, self.solved = Rounds[self.number], 0
  self.voice, self.effects = self:Part("voice"):Get("AudioSource"), self:Part("effects"):Get("AudioSource")
  self.panda, self.field, self.finger = self:Part("panda"):Get("Armature"), self:Part("field"), self:Part("finger")
  self.card = self:Part("LevelSpell"):Get("LevelSpell")
  self.card.commonPath = LevelManager.getInstance():GetGameCommonPath()
  self:ShowStars(#self.rounds)
  self:SwitchMusic(hasMusic)
  self.listener = Bus.Listen(MusicSwitch, function(on) self:SwitchMusic(on == 1) end)
  StartTask(self, function()
    Wait(0.3)
    self.panda:Play("talk", 1)
    self:SayAndWait("Audios/Pinyin/Games/" .. self.name)
    self.panda:Play("idle")
    self:Part("welcome"):SetActive(false)
    self:Show(self.rounds[1])
  end)
end

function Game:OnDestroy() Bus.RemoveListener(self.listener) end

function Game:SwitchMusic(isOn)
  local music = self:Part("music"):Get("AudioSource")
  hasMusic = isOn
  if isOn then music:Play() else music:Stop() end
end

-- Returns the sound file of a letter or syllable. Families can choose that the letter o is spoken as "wo".
function Game.Spoken(path)
  local tone = path:match("/o(%d)$")
  local saysWo = tone and Preferences.GetInt("UserDefault_SettingOSpeakMode_Spell") == 1
  return saysWo and ("Audios/common/letter/%s_o"):format(tone) or path
end

function Game:Say(path) self.voice:Play(Game.Spoken(path)) end
function Game:SayAndWait(path) LessonGame.SayAndWait(self, Game.Spoken(path)) end

-- Asks a question. The card says the sound now, when it is tapped, and twice more while the child waits.
function Game:Ask(round)
  local card = self.card.object
  card:SetActive(true)
  self.card.imgSpell:SetEnabled(false)
  self.card:LoadImage(self.card.imgSpell, round.picture)
  self.card:ShowSpell(round.picture)
  self.card:PlayAudioClip(self.voice, Game.Spoken(round.sound), nil)
  PunchScale(card, 0.06, { time = 0.3 })
end

-- Writes the answer beside the card's picture.
function Game:Write(letters)
  self:Part("answer"):Get("Text").text = letters
  PunchScale(self:Part("answer"), 0.15, { time = 0.3 })
end

function Game.Clear(parent)
  for _, tile in ipairs(parent:Children()) do Destroy(tile) end
end

-- Makes a tile with a text or a picture.
function Game:Tile(parent, text, picture, tapped)
  local tile = Create("PinyinGames/Tile", parent)
  tile:SetName("tile")
  tile:Child("letters"):Get("Text").text = text or ""
  tile:Child("picture"):SetActive(picture ~= nil)
  if picture then tile:Child("picture"):Get("Image").picture = picture end
  tile:Get("Button").click:Add(function() if self.wanted then tapped(tile) end end)
  LessonGame.PopIn(tile)
  return tile
end

-- Shows a tile for each choice, of which the first is right. A wrong tile says its own sound when it is tapped.
function Game:Offer(choices, chosen)
  Game.Clear(self.field)
  for _, choice in ipairs(Game.Shuffled(choices)) do
    local tile = self:Tile(self.field, choice.text, nil, function(tile)
      if choice ~= choices[1] then return self:Wrong(tile, choice.sound) end
      self:Right(tile)
      chosen(tile)
    end)
    if choice == choices[1] then self:Want(tile) end
  end
end

function Game:Want(tile)
  if self.wanted then self.wanted:SetName("tile") end
  self.wanted, self.idle = tile, 0
  if tile then tile:SetName("right") end
end

function Game:Right(tile)
  self:Want(nil)
  self.card:StopSpell()
  self:Sound("right")
  tile:Get("Image").color = "#C9F2D8"
  PunchScale(tile, 0.2, { time = 0.4 })
end

function Game:Wrong(tile, sound)
  mistakes = mistakes + 1
  self:Wobble(tile)
  if sound then self:Say(sound) end
end

function Game:Update() if self.finger then self:Watch() end end
function Game:Wanted() return self.wanted end

-- Ends a solved question: says the sounds, gives a star, and shows the next question.
function Game:Solved(from, ...)
  local sounds = { ... }
  self.solved = self.solved + 1
  self:FlyStar(from, self.stars[self.solved])
  StartTask(self, function()
    Wait(0.4)
    for _, sound in ipairs(sounds) do self:SayAndWait(sound) end
    Wait(0.7)
    if self.solved < #self.rounds then self:Show(self.rounds[self.solved + 1]) else self:Finish() end
  end)
end

function Game:Finish()
  self:Part("confetti"):SetActive(true)
  self:Celebrate()
  local lesson, next = LevelManager.getInstance(), "scene_" .. self.number + 1
  if self.number < #Rounds then return lesson:LoadVideoScene(next .. ".mp4", next) end
  LevelManager.Star = mistakes <= 2 and 3 or mistakes <= 6 and 2 or 1
  lesson:CompleteLevel("end.mp4")
end
