-- The child finds pairs of equal pictures under face-down cards, which say their words.
Pairs = class("English.Pairs", Game)
Pairs.task, Pairs.goal = "pairs", 4

function Pairs:Begin()
  local cards = {}
  for i = 1, 2 * self.goal do
    local word = self.words[(i + 1) // 2]
    cards[i] = { id = word.id, word = word, name = "card" .. i }
  end
  for i, card in ipairs(Game.Shuffled(cards)) do
    card.tile = self:Tile(card.word, ((i - 1) % 4 - 1.5) * 196, i <= 4 and 110 or -100, function() self:Turn(card) end)
    card.tile:SetName(card.name)
  end
  self:HideCards(cards, 3)
end

function Pairs:Hint()
  local card = self:NextCard()
  return card and card.name
end

function Pairs:ShowFace(card)
  card.tile:Child("picture"):Get("Image").picture = card.open and "Sprites/Words/" .. card.id
    or "Sprites/EnglishLesson/back"
end

function Pairs:Name(card) self:Say(card.word) end
function Pairs:Found(card) self:Win(card.tile) end
