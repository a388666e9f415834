-- A game of pinyin lessons: the child hears a word and joins its initial and its final.
Join = class("Pinyin.Join", Game)
Join.name = "join"

function Join:Show(round)
  self:Ask(round)
  self:Step(round, 1)
end

-- Writes the parts that have been found so far, such as "b + ?".
function Join:WriteParts(round, found)
  local parts = {}
  for i, choices in ipairs(round.steps) do
    parts[i] = i <= found and choices[1].text or "<color=#C9C5DA>?</color>"
  end
  self:Write(table.concat(parts, "<color=#FFB545>+</color>"))
end

function Join:Step(round, step)
  self:WriteParts(round, step - 1)
  self:Offer(round.steps[step], function(tile)
    self:WriteParts(round, step)
    StartTask(self, function()
      self:SayAndWait(round.steps[step][1].sound)
      Wait(0.2)
      if step < #round.steps then
        self.card:ShowSpell(round.picture)
        return self:Step(round, step + 1)
      end
      self:Write(round.marked)
      self:Solved(tile, round.sound)
    end)
  end)
end
