-- The mascot says a word, the child finds its picture.
Listen = class("English.Listen", Game)
Listen.task = "listen"

function Listen:Begin()
  self.field:SetLocalScale(Vec3(1.25, 1.25, 1))
  self:Next()
end

function Listen:Next()
  self:Clear()
  local wanted = self.words[self.won + 1]
  for i, word in ipairs(self:Choices(wanted, 3)) do
    self:Tile(word, (i - 2) * 230, -20, function(tile) self:Answer(tile, word) end)
  end
  self:Ask(wanted)
end

function Listen:Answer(tile, word)
  if not self.wanted then return end
  if word ~= self.wanted then return self:Wrong(tile, word) end
  PunchScale(tile, 0.2, { time = 0.4 })
  self:Win(tile)
end
