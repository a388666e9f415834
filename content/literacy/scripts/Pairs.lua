-- A literacy game: the child finds pairs of equal characters under face-down cards.
Pairs = class("Lesson.Pairs", Lesson)
Pairs.goal, Pairs.complete = 3, "CompletePractise"

function Pairs:Ask() self.word:Prompt("Lesson/pairs", false) end

function Pairs:Wanted()
  local card = self:NextCard()
  return card and card.tile
end

function Pairs:Begin()
  self:Ask()
  local list, field = { self:Own(), self:Own() }, self.object:FindBelow("field")
  for _, other in ipairs(self:Others(2)) do
    list[#list + 1] = other
    list[#list + 1] = { id = other.id, character = other.character }
  end
  for i, entry in ipairs(list) do entry.name = ("pair%d_%d"):format((i + 1) // 2, (i + 1) % 2 + 1) end
  for _, entry in ipairs(Lesson.Shuffled(list)) do
    local tile = self:Tile(field, entry, function(_, tapped) self:Turn(tapped) end)
    entry.text = Lesson.TextOf(tile)
    tile:SetName(entry.name)
  end
  self:HideCards(list, 2.2)
end

function Pairs:ShowFace(card)
  card.text.text = card.open and card.character or "?"
  card.text.color = card.open and "#3B3A5A" or "#E8C890"
end

function Pairs:Name(card) self.word:Say(card.id) end

function Pairs:Found(card, first)
  self:Star(card.tile)
  PunchScale(first.tile, 0.15, { time = 0.4 })
  PunchScale(card.tile, 0.15, { time = 0.4 })
  if self.won == self.goal then self:Finish() end
end
