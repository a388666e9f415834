-- The glow behind the coin that a child taps.
centred("Gold/glow", 760, 760, sunrays(380, "#FFE27A"))

-- Pictures of a coin with the number of coins won.
for amount = 1, 100 do
  picture("Gold/gold_" .. amount, amount < 10 and 176 or amount < 100 and 196 or 232, 88,
    at(4, 8, circle(36, 39, 34, "#D98A00") .. circle(36, 35, 34, "#FFC83D") .. circle(36, 35, 25, "#F5A623") ..
    thing("star", 36, 34, 34)) .. text("+" .. amount, 80, 64, 60, "#D98A00",
    { text_anchor = "start", font_family = "Andika", stroke = white, stroke_width = 10, paint_order = "stroke",
      stroke_linejoin = "round" }))
end
