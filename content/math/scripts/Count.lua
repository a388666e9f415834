-- A mathematics task: the child taps and counts objects. Each one shows its number, which is spoken.
Count = class("Math.Count", Level)
Count.showsFirstTouch = true

function Count:Lay(task)
  self.left = {}
  for _, place in ipairs(task.rights) do self.left[place] = true end
  local counted, isCounted = 0, {}
  local columns = #task.cards <= 5 and 5 or math.ceil(#task.cards / 2)
  for i, card in ipairs(self:Cards(10, 240, columns)) do
    self:OnTap(card, function()
      if isCounted[i] then return end
      if not self.left[i] then return self:Wrong(card) end
      self.left[i], isCounted[i], counted = nil, true, counted + 1
      Level.Mark(card, tostring(counted))
      self:SayNumber(counted)
      if counted == #task.rights then self:Solved() end
    end)
  end
end

function Count:Next()
  for _, place in ipairs(self.task.rights) do
    if self.left[place] then return { "card" .. place } end
  end
end
