-- Light behind the coin that waits to be tapped, with slow rays.
do
  local rays = ""
  for i = 0, 11 do
    local from, to = math.rad(i * 30 - 7), math.rad(i * 30 + 7)
    rays = rays .. shape(("M0 0L%.1f %.1fL%.1f %.1fZ"):format(380 * math.cos(from), 380 * math.sin(from),
        380 * math.cos(to),
      380 * math.sin(to)), "url(#ray)")
  end
  centred("Gold/glow", 760, 760,
    '<defs><radialGradient id="ray" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="370">' ..
    '<stop offset="0.2" stop-color="#FFE27A" stop-opacity="0.75"/><stop offset="1" stop-color="#FFE27A" stop-opacity="0"/></radialGradient>' ..
    '<radialGradient id="halo"><stop offset="0.3" stop-color="#FFE27A" stop-opacity="0.8"/><stop offset="1" stop-color="#FFE27A" stop-opacity="0"/>' ..
    '</radialGradient></defs>' .. rays .. circle(0, 0, 230, "url(#halo)"))
end

-- Coins with the amount won.
for amount = 1, 100 do
  picture("Gold/gold_" .. amount, amount < 10 and 176 or amount < 100 and 196 or 232, 88,
    at(4, 8, circle(36, 39, 34, "#D98A00") .. circle(36, 35, 34, "#FFC83D") .. circle(36, 35, 25, "#F5A623") ..
    thing("star", 36, 34, 34)) .. text("+" .. amount, 80, 64, 60, "#D98A00",
    { text_anchor = "start", font_family = "Andika", stroke = white, stroke_width = 10, paint_order = "stroke",
      stroke_linejoin = "round" }))
end
