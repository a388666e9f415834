-- A mathematics task: the child fills one or two frames of ten cells. A tap puts an object in or takes it out.
Frame = class("Math.Frame", Level)
Frame.showsFirstTouch = true

function Frame:Lay(task)
  self.isFull, self.count = {}, task.start
  self:Formula(210)
  local frames = task.cells // 10
  local step = frames == 1 and 140 or 96
  for frame = 1, frames do
    local middle = (frame - (frames + 1) / 2) * 520
    self:Put("MathPrefabs/Lesson/Place", "frame" .. frame, middle, 10):SetSize(Vec2(step * 5 + 24, step * 2 + 24))
    for i = 0, 9 do self:Cell(frame * 10 - 9 + i, middle + (i % 5 - 2) * step, 10 + (0.5 - i // 5) * step, step - 8) end
  end
  local tick = self:Put("MathPrefabs/Lesson/Tick", "tick", 0, -228)
  self:OnTap(tick, function()
    if self.count == task.goal then self:Solved() else self:Wrong(tick) end
  end)
end

function Frame:Cell(number, x, y, size)
  local cell = self:Put("MathPrefabs/Lesson/Cell", "cell" .. number, x, y)
  cell:SetSize(Vec2(size, size))
  Level.Show(cell, self.task.thing)
  self.isFull[number] = number <= self.task.start
  cell:Child("picture"):SetActive(self.isFull[number])
  self:OnTap(cell, function()
    self.isFull[number] = not self.isFull[number]
    self.count = self.count + (self.isFull[number] and 1 or -1)
    cell:Child("picture"):SetActive(self.isFull[number])
    PunchScale(cell:Child("picture"), 0.3, { time = 0.3 })
    self:SayNumber(self.count)
  end)
end

function Frame:Next()
  if self.count == self.task.goal then return { "tick" } end
  local isShort = self.count < self.task.goal
  for i = 1, self.task.cells do
    local number = isShort and i or self.task.cells + 1 - i
    if self.isFull[number] ~= isShort then return { "cell" .. number } end
  end
end
