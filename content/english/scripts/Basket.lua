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

-- The finger goes from the picture to the basket, again and again.
function Basket:Point(target)
  local from, to, share = target:Position(), self.basket:Position(), math.min(1, self.idle % 2 / 1.4)
  self.finger:SetPosition(Vec3(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share, 0))
end

function Basket:TileAt(at)
  for _, tile in ipairs(self.tiles) do
    local box = tile.object:WorldBounds()
    if at.x > box.x and at.x < box.x + box.width and at.y > box.y and at.y < box.y + box.height then return tile end
  end
end

function Basket:LateUpdate()
  if not self.wanted then return end
  local at = Pointer.World()
  if Pointer.WentDown() and Time.Delta() > 0 then self.held = self:TileAt(at) end
  local tile = self.held
  if not tile then return end
  if Pointer.IsDown() then
    tile.object:SetSiblingIndex(-1)
    return tile.object:SetPosition(Vec3(at.x, at.y, 0))
  end
  self.held = nil
  local basket = self.basket:Position()
  local isInside = math.abs(at.x - basket.x) < 2 and math.abs(at.y - basket.y) < 1.6
  if isInside and tile.word == self.wanted then
    self:Win(tile.object)
    ScaleTo(tile.object, { 0, 0 }, { time = 0.3 })
    return PunchScale(self.basket, 0.1, { time = 0.4 })
  end
  if isInside then self:Wrong(self.basket, tile.word) else self:Say(tile.word) end
  MoveLocalTo(tile.object, tile.home, { time = 0.3 })
end
