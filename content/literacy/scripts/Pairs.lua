-- Two of each kind are found under turned cards.
Pairs = class("Lesson.Pairs", Lesson)
Pairs.goal, Pairs.complete = 3, "CompletePractise"

function Pairs:Ask() self.word:Prompt("Lesson/pairs", false) end

-- Any card, or the one that goes with the open one.
function Pairs:Wanted()
  for _, entry in ipairs(self.ready and self.cards or {}) do
    if not entry.open and (not self.first or self.first.id == entry.id) then return entry.tile end
  end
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
    local tile = self:Tile(field, entry, function(tile, tapped) self:Turn(tile, tapped) end)
    entry.text = Lesson.TextOf(tile)
    tile:SetName(entry.name)
  end
  Wait(2.2)  -- time to look
  for _, entry in ipairs(list) do self:Flip(entry, false) end
  self.cards, self.ready = list, true
end

function Pairs:Flip(entry, open)
  entry.open = open
  ScaleTo(entry.tile, { 0, 1 }, { time = 0.12, done = function()
    entry.text.text = open and entry.character or "?"
    entry.text.color = open and "#3B3A5A" or "#E8C890"
    ScaleTo(entry.tile, { 1, 1 }, { time = 0.12 })
  end })
end

function Pairs:Turn(tile, entry)
  if not self.ready or entry.open then return end
  self:Flip(entry, true)
  self.word:Say(entry.id)
  local first = self.first
  if not first then
    self.first = entry
    return
  end
  self.first, self.ready = nil, false
  StartTask(self, function()
    Wait(0.8)
    if first.id == entry.id then
      self:Star(tile)
      PunchScale(first.tile, 0.15, { time = 0.4 })
      PunchScale(tile, 0.15, { time = 0.4 })
      if self.won == self.goal then return self:Finish() end
    else
      Wait(0.5)
      self:Flip(first, false)
      self:Flip(entry, false)
    end
    self.ready = true
  end)
end
