-- A mathematics task: the child drags cards to their places. A derived class creates the `places`. Its function
-- `Settle` returns the position and the size of a card that was dropped on its place.
Drag = class("Math.Drag", Level)
Drag.showsFirstTouch = true

function Drag:Offer(y, largest)
  self.loose, self.held = {}, nil
  for i, card in ipairs(self:Cards(y, largest)) do
    self.loose[i] = { object = card, home = card:AnchoredPosition(), place = self.task.places[i] }
  end
end

function Drag:Next() return { self.loose[1].object:Name(), "place" .. self.loose[1].place } end

function Drag:LateUpdate()
  local card = self.isOpen and self:Dragged(self.loose, function() self:Sound("click") end)
  if card then self:Drop(card) end
end

function Drag:Drop(card)
  local at = Pointer.World()
  if not LessonGame.IsOver(self.places[card.place], at) then
    for _, place in ipairs(self.places) do
      if LessonGame.IsOver(place, at) then self:Wrong(card.object) end
    end
    return LessonGame.GoHome(card)
  end
  for i = #self.loose, 1, -1 do
    if self.loose[i] == card then table.remove(self.loose, i) end
  end
  local rest, size = self:Settle(card.place)
  MoveLocalTo(card.object, rest, { time = 0.2 })
  ScaleTo(card.object, { size / 216, size / 216 }, { time = 0.2 })
  self:Sound("pop")
  if not self.loose[1] then self:Solved() end
end
