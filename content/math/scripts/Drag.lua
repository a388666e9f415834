-- Cards are dragged to their places. A kind that builds on this makes the `places`, and says by `Settle` where in
-- its place a card comes to rest and how large.
Drag = class("Math.Drag", Level)
Drag.showsFirstTouch = true

local function isOver(object, point)
  local box = object:WorldBounds()
  return point.x > box.x and point.x < box.x + box.width and point.y > box.y and point.y < box.y + box.height
end

function Drag:Offer(y, largest)
  self.loose, self.held = {}, nil
  for i, card in ipairs(self:Cards(y, largest)) do
    self.loose[i] = { object = card, home = card:AnchoredPosition(), place = self.task.places[i] }
  end
end

function Drag:Next() return { self.loose[1].object:Name(), "place" .. self.loose[1].place } end

function Drag:Update()
  Level.Update(self)
  if not self.isOpen or Time.Scale() == 0 then return end
  local at = Pointer.World()
  if Pointer.WentDown() then self:Take(at) end
  if not self.held then return end
  if not Pointer.IsDown() then return self:Drop(at) end
  self.loose[self.held].object:SetPosition(Vec3(at.x, at.y, 0))
end

function Drag:Take(at)
  for i, card in ipairs(self.loose) do
    if isOver(card.object, at) then self.held = i end
  end
  if not self.held then return end
  self.loose[self.held].object:SetSiblingIndex(-1)
  self:Sound("Effects/click")
end

function Drag:Drop(at)
  local index, card = self.held, self.loose[self.held]
  self.held = nil
  if not isOver(self.places[card.place], at) then
    for _, place in ipairs(self.places) do
      if isOver(place, at) then self:Wrong(card.object) end
    end
    return MoveLocalTo(card.object, card.home, { time = 0.25 })
  end
  table.remove(self.loose, index)
  local rest, size = self:Settle(card.place)
  MoveLocalTo(card.object, rest, { time = 0.2 })
  ScaleTo(card.object, { size / 216, size / 216 }, { time = 0.2 })
  self:Sound("Effects/pop")
  if not self.loose[1] then self:Solved() end
end
