-- The child finds the lesson's character in a word, and then three times among other characters.
Study = class("Lesson.Study", Lesson)
Study.goal, Study.complete = 4, "CompleteStudy"

function Study:Begin()
  local row, picture = self.object:FindBelow("word"), self.object:FindBelow("picture")
  picture:Get("Image").picture = self.word.picture
  self.entries = {}
  self:Ask()
  for _, code in utf8.codes(self.word.word) do
    local entry = { character = utf8.char(code) }
    entry.own = entry.character == self.word.character
    self.entries[#self.entries + 1] = entry
    self:Tile(row, entry, function(tile, found)
      if self.found then return end
      if not found.own then return self:Wrong(tile) end
      self.found, self.entries = true, nil
      self.word:Say()
      self:Star(tile)
      StartTask(self, function()
        Wait(1.4)
        row:SetActive(false)
        picture:SetActive(false)
        self:Search()
      end)
    end)
  end
end

function Study:Ask() self.word:Prompt("Lesson/find", true) end
function Study:Wanted() return Lesson.FirstLeft(self.entries) end

function Study:Search()
  self.rights = 0
  local field, list = self.object:FindBelow("field"), self:Others(5)
  field:SetActive(true)
  for _ = 1, 3 do list[#list + 1] = self:Own() end
  self.entries = list
  for i, entry in ipairs(Lesson.Shuffled(list)) do
    local tile = self:Tile(field, entry, function(tile, tapped)
      if tapped.done then return end
      if not tapped.own then return self:Wrong(tile, tapped) end
      tapped.done = true
      self.word:Say()
      self:Star(tile)
      FadeTo(tile, 0.35, { time = 0.3 })
      if self.won == self.goal then self:Finish() end
    end)
    tile:SetAnchoredPosition(Vec2(((i - 1) % 4 - 1.5) * 205 + math.random(-12, 12),
        (i <= 4 and 100 or -100) + math.random(-10, 10)))
  end
end
