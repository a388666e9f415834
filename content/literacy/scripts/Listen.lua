-- A literacy game: the mascot says a character, and the child finds it.
Listen = class("Lesson.Listen", Lesson)
Listen.goal, Listen.complete = 4, "CompletePractise"

function Listen:Begin()
  self.field = self.object:FindBelow("field")
  self.object:FindBelow("listen"):Get("Button").click:Add(function() self:Ask() end)
  self.word:SayText("Lesson/listen")
  Wait(1.6)
  self:Next()
end

function Listen:Ask()
  if not self.wanted then return end
  self.panda:Play("talk", 1)
  self.word:Prompt("Exam/1200/" .. self.wanted.id, false)
end

function Listen:Wanted() return self.wanted and self.wanted.tile end

function Listen:Next()
  for _, tile in ipairs(self.field:Children()) do Destroy(tile) end
  local list = self:Others(2)
  table.insert(list, self:Own())
  -- The child looks for the lesson's character first and last, and for another one in between.
  self.wanted = self.won % 2 == 0 and list[3] or list[1]
  for _, entry in ipairs(Lesson.Shuffled(list)) do
    local tile = self:Tile(self.field, entry, function(tile, tapped) self:Answer(tile, tapped) end)
    tile:SetName(entry == self.wanted and "right" or "wrong")
  end
  self:Ask()
end

function Listen:Answer(tile, entry)
  if not self.wanted then return end
  if entry ~= self.wanted then return self:Wrong(tile, entry) end
  self.wanted = nil
  LevelSceneHelper.AnswerRightSpeaker()
  self.word:Sound("right")
  self:Star(tile)
  PunchScale(tile, 0.2, { time = 0.4 })
  if self.won == self.goal then return self:Finish() end
  StartTask(self, function()
    Wait(1.2)
    self:Next()
  end)
end
