-- The picture that the mascot names is dragged into a basket.
Basket = class("English.Basket", Game)
Basket.task = "basket"

function Basket:Begin()
  self.basket, self.tiles = self.object:Child("basket"), {}
  self.basket:SetActive(true)
  self.finger:Get("Armature"):Play("drag", 0)
  self:Next()
end

function Basket:Next()
  self:Clear()
  local wanted = self.words[self.won + 1]
  for i, word in ipairs(self:Choices(wanted, 3)) do
    self.tiles[i] = { word = word, home = { (i - 2) * 230, 80 }, object = self:Tile(word, (i - 2) * 230, 80) }
  end
  self:Ask(wanted)
end

-- As a hint, an animated hand moves from the picture to the basket, again and again.
function Basket:Point(target)
  local from, to, share = target:Position(), self.basket:Position(), math.min(1, self.idle % 2 / 1.4)
  self.finger:SetPosition(Vec3(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share, 0))
end

function Basket:LateUpdate()
  local tile = self.wanted and self:Dragged(self.tiles)
  if not tile then return end
  local isTaken, isInside = self:PutIntoBasket(tile, tile.word == self.wanted)
  if isTaken then
    self:Win(tile.object)
  elseif isInside then
    self:Wrong(self.basket, tile.word)
  else
    self:Say(tile.word)
  end
end
