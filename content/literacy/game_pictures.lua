-- The balloons, baskets, cards and tiles in the games of literacy lessons.
for name, colour in pairs(colours) do
  if name ~= "white" and name ~= "cream" and name ~= "asleep" then
    centred("Lesson/balloon_" .. name, 150, 190,
      line("M0 68Q-10 80 0 94", 3, "#B9B2A4") .. shape("M0 62L-11 78H11Z", colour[2]) ..
      ellipse(0, -15, 66, 76, colour[2]) .. ellipse(0, -20, 66, 74, colour[1]) .. ellipse(-26, -52, 14, 20, white,
        0.45))
  end
end
local straw, strawDark, strawLight = "#D9974A", "#B97733", "#EDB365"
local weave = ""
for row = 0, 3 do
  for column = -3, 3 do
    weave = weave .. box(column * 34 - 15 + (row % 2) * 17 - 8, -22 + row * 24, 30, 18, 8,
      (row + column) % 2 == 0 and strawLight or strawDark, 0.5)
  end
end
centred("Lesson/basket", 300, 200, line("M-104 -20C-90 -104 90 -104 104 -20", 16, strawDark) ..
  shape("M-126 -30H126L104 88Q102 96 92 96H-92Q-102 96 -104 88Z", strawDark) ..
  shape("M-124 -34H124L102 78Q100 86 90 86H-90Q-100 86 -102 78Z", straw) ..
  '<clipPath id="basketClip"><path d="M-116 -20H116L98 78H-98Z"/></clipPath>' .. tag("g",
    { clip_path = "url(#basketClip)" }, weave) ..
  box(-136, -48, 272, 30, 15, strawDark) .. box(-136, -52, 272, 28, 14, strawLight) .. ellipse(0, 34, 62, 42,
    strawDark))
