-- A mathematics task: the child drags cards into their groups.
Sort = class("Math.Sort", Drag)

function Sort:Lay(task)
  self.places, self.filled, self.step = {}, {}, math.min(440, 1000 / #task.groups)
  for i, face in ipairs(task.groups) do
    local x = (i - (#task.groups + 1) / 2) * self.step
    self.places[i], self.filled[i] = self:Put("MathPrefabs/Lesson/Place", "place" .. i, x, 100), 0
    self.places[i]:SetSize(Vec2(self.step - 24, 320))
    Level.Mark(self:Card("group" .. i, face, x, 168, 160))
  end
  self:Offer(-170, 196)
end

function Sort:Settle(place)
  local count = 0
  for _, other in ipairs(self.task.places) do count = count + (other == place and 1 or 0) end
  self.filled[place] = self.filled[place] + 1
  local step = math.min(128, (self.step - 40) / count)
  return Vec2(self.places[place]:AnchoredPosition().x + (self.filled[place] - (count + 1) / 2) * step, 12), step * 0.92
end
