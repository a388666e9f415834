-- A game of pinyin lessons: the child hears a sound and taps its letters.
Hear = class("Pinyin.Hear", Game)
Hear.name = "hear"

function Hear:Show(round)
  self:Ask(round)
  self:Write("?")
  self:Offer(round.choices, function(tile)
    self:Write(round.choices[1].text)
    self:Solved(tile, round.sound, round.after)
  end)
end
