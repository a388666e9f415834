-- The right characters are dragged into a basket.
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

-- The finger drags once more until the child does.
function Basket:Show(tile)
  while not self.held and self.won == 0 do
    self.finger:SetActive(true)
    self.finger:SetPosition(tile:Position())
    MoveTo(self.finger, Vec2(self.basket:Position().x, self.basket:Position().y), { time = 1.2, ease = "InOutQuad" })
    Wait(1.8)
  end
  self.finger:SetActive(false)
end

function Basket:Update()
  if not self.tiles or self.over then return end
  local at = Pointer.World()
  if Pointer.WentDown() then
    for _, tile in ipairs(self.tiles) do
      local box = tile.object:WorldBounds()
      if not tile.done and at.x > box.x and at.x < box.x + box.width and at.y > box.y and at.y < box.y + box.height then
        self.held = tile
        self.finger:SetActive(false)
        StopTweens(tile.object)
        tile.object:SetSiblingIndex(-1)
        self.word:Say(tile.entry.id)
      end
    end
  end
  local tile = self.held
  if not tile then return end
  if Pointer.IsDown() then return tile.object:SetPosition(Vec3(at.x, at.y, 0)) end
  self.held = nil
  local basket = self.basket:Position()
  local inside = math.abs(at.x - basket.x) < 2 and math.abs(at.y - basket.y) < 1.6
  if inside and tile.entry.own then
    tile.done = true
    self.word:Sound("right")
    self:Star(tile.object)
    ScaleTo(tile.object, { 0, 0 }, { time = 0.3 })
    PunchScale(self.basket, 0.1, { time = 0.4 })
    if self.won == self.goal then self:Finish() end
  else
    if inside then self:Wrong(self.basket) end
    MoveLocalTo(tile.object, tile.home, { time = 0.3, ease = "OutQuad" })
  end
end
