-- A test level: starts each round of the card game, gives a star for it, and ends the level after the last round.
CardLevel = class("TestLevels.Cards")

function CardLevel:Part(name) return self.object:FindBelow(name) end

function CardLevel:Start()
  self.game, self.panda = self:Part("game"):Get("GameCard"), self:Part("panda"):Get("Armature")
  local holder = FindObject("levelWords"):Get("HapManage")
  holder:Read_Config()
  self.words, self.targets = holder.ReadList, self.game:GetRandomNum()
  local stars = self:Part("stars")
  for _ = 2, #self.targets do Clone(stars:Child(0), stars) end
  self.game.ActionChooseTrueAfterClicking:Add(function(turn) self:Praise(turn) end)
  self.game.ActionChooseTrue:Add(function(done) self:GoOn(done) end)
  self.game:ShowKp(0)
end

function CardLevel:Show(words)
  self:Part("said"):Get("Text").text = words
  PunchScale(self:Part("bubble"), 0.12, { time = 0.4 })
end

function CardLevel:Praise(turn)
  self:Show(self.words[self.targets[turn + 1] + 1] or "")
  self.panda:Play("happy")
  local star = self:Part("stars"):Child(turn)
  star:Get("Image").picture = "Sprites/Things/star"
  PunchScale(star, 0.4, { time = 0.4 })
end

function CardLevel:GoOn(done)
  if done < #self.targets then self.game:ShowKp(0) end
  StartTask(self, function()
    Wait(0.8)
    if done == #self.targets then return LevelSceneHelper.Complete() end
    self:Show("?")
    self.panda:Play("idle")
  end)
end
