-- The water of the fish tank, with light from above, and its ground.
do
  local rays = ""
  for _, ray in ipairs { { 120, 90, -160 }, { 430, 150, -120 }, { 800, 110, -60 }, { 1130, 170, -20 },
    { 1420, 80, 40 } } do
    local x, width, lean = table.unpack(ray)
    rays = rays .. shape(("M%g 0H%gL%g 560H%gZ"):format(x, x + width, x + width * 1.7 + lean, x + lean), "url(#ray)")
  end
  picture("FishTank/water", 1559, 720, gradient("water", "#8FE3F7", "#2B8FCB") ..
    '<defs><linearGradient id="ray" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFFFFF" stop-opacity="0.28"/>' ..
    '<stop offset="1" stop-color="#FFFFFF" stop-opacity="0"/></linearGradient></defs>' .. box(0, 0, 1559, 720, 0,
      "url(#water)") .. rays)
  picture("FishTank/ground", 1559, 190, shape("M0 60Q220 10 470 52T960 40T1559 62V190H0Z", "#E0B765") ..
    shape("M0 92Q260 46 560 84T1120 76T1559 96V190H0Z", "#F3D38B") .. ellipse(240, 140, 26, 10, "#E0B765")
      .. ellipse(690, 150, 34, 12, "#E0B765") ..
    ellipse(1210, 138, 28, 10, "#E0B765"))
  local function weed(name, colour, edge, height)
    centred("FishTank/" .. name, 120, height + 40,
      line(("M0 %gQ-34 %g 0 %gT0 %g"):format(height / 2, height / 4, 0, -height / 2), 24, edge) ..
      line(("M0 %gQ-34 %g 0 %gT0 %g"):format(height / 2, height / 4, 0, -height / 2), 14, colour))
  end
  weed("weed_tall", "#5CC98A", "#3BA96B", 300)
  weed("weed_short", "#8BD668", "#5FB443", 180)
  centred("FishTank/bubble", 40, 40,
    circle(0, 0, 17, white, .3) .. tag("circle",
      { cx = 0, cy = 0, r = 16, fill = "none", stroke = white, stroke_width = 3, opacity = .7 }) ..
    circle(-6, -6, 4, white, .9))
  centred("FishTank/food", 26, 26, circle(0, 1, 11, "#B0672B") .. circle(0, -1, 10, "#D98A4B"))
end
