-- A mathematics task: the child puts cards in order, from left to right.
Order = class("Math.Order", Drag)

function Order:Lay(task)
  self.places, self.step = {}, math.min(240, 1000 / #task.cards)
  for i = 1, #task.cards do
    self.places[i] = self:Put("MathPrefabs/Lesson/Place", "place" .. i, (i - (#task.cards + 1) / 2) * self.step, 135)
    self.places[i]:SetSize(Vec2(self.step - 10, self.step))
    self.places[i]:Child("rank"):Get("Text").text = i < #task.cards and "→" or ""
  end
  self:Offer(-130, self.step)
end

function Order:Settle(place) return self.places[place]:AnchoredPosition(), self.step * 0.88 end

function Order:Next()
  table.sort(self.loose, function(a, b) return a.place < b.place end)
  return Drag.Next(self)
end
