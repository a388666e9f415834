-- A literacy game: the child drags the lesson's character into a basket.
Basket = class("Lesson.Basket", Lesson)
Basket.goal, Basket.complete = 3, "CompletePractise"

function Basket:Begin()
  self.basket, self.finger, self.tiles = self.object:FindBelow("basket"), self.object:FindBelow("finger"), {}
  Lesson.TextOf(self.basket).text = self.word.character
  self.word:Prompt("Lesson/collect", false)
  local field, list = self.object:FindBelow("field"), self:Others(3)
  for _ = 1, 3 do list[#list + 1] = self:Own() end
  for i, entry in ipairs(Lesson.Shuffled(list)) do
    local tile = self:Tile(field, entry, function() end)
    tile:SetAnchoredPosition(Vec2((i - 3.5) * 150, i % 2 == 0 and 50 or -50))
    self.tiles[i] = { object = tile, entry = entry, home = tile:AnchoredPosition() }
  end
  Wait(1)
  for _, tile in ipairs(self.tiles) do
    if tile.entry.own then return self:Show(tile.object) end
  end
end

-- An animated hand shows the drag again and again until the child drags something.
function Basket:Show(tile)
  while not self.held and self.won == 0 do
    self.finger:SetActive(true)
    self.finger:SetPosition(tile:Position())
    MoveTo(self.finger, Vec2(self.basket:Position().x, self.basket:Position().y), { time = 1.2, ease = "InOutQuad" })
    Wait(1.8)
  end
  self.finger:SetActive(false)
end

function Basket:LateUpdate()
  if not self.tiles or self.over then return end
  local tile = self:Dragged(self.tiles, function(tile)
    self.finger:SetActive(false)
    self.word:Say(tile.entry.id)
  end)
  if not tile then return end
  local isTaken, isInside = self:PutIntoBasket(tile, tile.entry.own)
  if isTaken then
    self:Sound("right")
    self:Star(tile.object)
    if self.won == self.goal then self:Finish() end
  elseif isInside then
    self:Wrong(self.basket)
  end
end
