-- A game of pinyin lessons: the child hears a syllable and chooses its tone.
Tone = class("Pinyin.Tone", Game)
Tone.name = "tone"

function Tone:Show(round)
  self:Ask(round)
  self:Write(round.plain)
  Game.Clear(self.field)
  for tone = 1, 4 do
    local tile = self:Tile(self.field, nil, "Sprites/Pinyin/Games/tone_" .. tone, function(tile)
      if tone ~= round.tone then return self:Wrong(tile, round.sound) end
      self:Right(tile)
      self:Write(round.marked)
      self:Solved(tile, round.sound)
    end)
    if tone == round.tone then self:Want(tile) end
  end
end
