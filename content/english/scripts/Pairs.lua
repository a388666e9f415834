-- Two of each kind are found under turned cards, which say their words.
Pairs = class("English.Pairs", Game)
Pairs.task, Pairs.goal = "pairs", 4

function Pairs:Begin()
  local cards = {}
  for i = 1, 2 * self.goal do cards[i] = { word = self.words[(i + 1) // 2], name = "card" .. i } end
  for i, card in ipairs(Game.Shuffled(cards)) do
    card.tile = self:Tile(card.word, ((i - 1) % 4 - 1.5) * 196, i <= 4 and 110 or -100, function() self:Turn(card) end)
    card.tile:SetName(card.name)
  end
  StartTask(self, function()
    Wait(3)  -- time to look
    for _, card in ipairs(cards) do self:Flip(card, false) end
    self.cards, self.ready = cards, true
  end)
end

-- Any card, or the one that goes with the open one.
function Pairs:Hint()
  for _, card in ipairs(self.ready and self.cards or {}) do
    if not card.open and (not self.first or self.first.word == card.word) then return card.name end
  end
end

function Pairs:Flip(card, open)
  card.open = open
  ScaleTo(card.tile, { 0, 1 }, { time = 0.12, done = function()
    card.tile:Child("picture"):Get("Image").picture = open and "Sprites/Words/" .. card.word.id
      or "Sprites/EnglishLesson/back"
    ScaleTo(card.tile, { 1, 1 }, { time = 0.12 })
  end })
end

function Pairs:Turn(card)
  if not self.ready or card.open then return end
  self:Flip(card, true)
  self:Say(card.word)
  local first = self.first
  self.first, self.ready = not first and card or nil, not first
  if not first then return end
  StartTask(self, function()
    Wait(0.9)
    if first.word == card.word then
      self:Win(card.tile)
    else
      Wait(0.5)
      self:Flip(first, false)
      self:Flip(card, false)
    end
    self.ready = true
  end)
end
