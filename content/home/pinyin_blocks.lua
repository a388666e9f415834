-- The icon of the pinyin sub-app: toy blocks with the letters a, o and e and their tones, in a square of 190 × 190
-- around the origin.
local function block(letter, x, y, pair, turn)
  return at(x, y, box(-44, -38, 88, 84, 20, pair[2]) .. box(-44, -46, 88, 84, 20, pair[1]) ..
    text(letter, 0, 24, 76, white, { font_family = "Andika" }), 1, turn)
end

return block("ó", -47, 47, colours.knowledge, 0) .. block("ě", 47, 47, colours.literacy, 0) ..
  block("ā", 0, -44, colours.pinyin, -5)
