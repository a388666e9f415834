-- A mathematics task: the child chooses one of the cards.
Choose = class("Math.Choose", Level)

function Choose:Lay(task)
  if task.stem then Level.Show(self:Put("MathPrefabs/Lesson/Stem", "stem", 0, 140), task.stem) end
  if task.formula then self:Formula(-24) end
  local y, largest = 10, 290
  if task.stem then y, largest = task.formula and -170 or -130, task.formula and 200 or 240 end
  for i, card in ipairs(self:Cards(y, largest)) do
    self:OnTap(card, function()
      if i ~= task.right then return self:Wrong(card) end
      Level.Mark(card)
      self:Sound("pop")
      self:Solved()
    end)
  end
end

function Choose:Next() return { "card" .. self.task.right } end
