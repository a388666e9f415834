-- Pictures that recommend the sub-apps: in the list of all applications, in the pinyin sub-app's recommendations, and
-- on the cards with which a sub-app is chosen.
local apps = use "sharing/apps"

-- A sub-app's island, drawn around the middle of its grass.
local function island(app)
  return circle(0, -50, 132, white, .5) .. shape("M-136 30Q-110 110 0 116Q110 110 136 30Z", "#C99566") ..
    ellipse(0, 36, 142, 42, "#5DB56E") .. ellipse(0, 26, 142, 42, "#93DB8B") .. thing(app.sign, -14, -46, 160) ..
    thing(app.friend, 84, 0, 76)
end

local function offer(app, colour)
  picture("Share/offer_" .. app.key, 228, 330,
    box(0, 12, 228, 318, 40, colour[2]) .. box(0, 0, 228, 318, 40, colour[1]) ..
    box(10, 10, 208, 216, 32, app.light) .. at(114, 134, island(app), .68), { scale = 1.5 })
end
offer({ key = "song", sign = "guitar", friend = "rabbit-face", light = "#FFE4DC" }, colours.literacy)

local function card(inner, colour)
  return box(0, 12, 390, 498, 44, colours.cream[2]) .. box(0, 0, 390, 498, 44, paper) ..
    box(12, 12, 366, 262, 34, colour) .. inner
end
picture("Share/card", 390, 510, card(thing("panda", 195, 143, 130), "#F4E7C8"))

-- A drawing that looks like a sub-app's screen, in the given size.
local function screenshot(app, number, width, height)
  local shot, colour, cards = app[number], colours[app.key], ""
  for i = 2, #shot do
    local face = shot[i][2]:find "^%a" and { font_family = "Andika" } or nil
    cards = cards .. at(width / 2 + (i - 1 - #shot / 2) * 232, 390, box(-104, -138, 208, 290, 36, colours.cream[2]) ..
      box(-104, -150, 208, 290, 36, paper) .. thing(shot[i][1], 0, -54, 140) .. text(shot[i][2], 0, 94, 60, ink, face),
      1, i % 2 * 4 - 2)
  end
  return address(pictureFile(width, height, backdrop(app.key, number, width, height) ..
    at(0, height / 2 - 360, box(width / 2 - 310, 80, 620, 104, 52, colour[2]) ..
      box(width / 2 - 310, 70, 620, 104, 52, colour[1]) .. text(shot[1], width / 2, 140, 52, white) .. cards)))
end

local intro = address(film { world = "literacy",
  { say = "看一看，太阳变成了什么字？", { "sun", does = "pulse" } },
  { say = "是日字！一起来认字吧！", { "sun", into = { text = "日" }, when = 0 } } })

local recommended = 0
for id, app in ipairs(apps) do
  local colour = colours[app.key]
  local function screenshots(width, height)
    return { screenshot(app, 1, width, height), screenshot(app, 2, width, height) }
  end
  local page = "~/h5/share.htm?app=" .. app.key
  offer(app, colour)
  list("chinese/app-family/list", { { app_id = id, name = app.name, intro = app.intro, status = 1,
    self = id == 1 and 1 or 0, package_name = app.package, android_download_url = page, ios_download_url = page,
    video_url = id == 1 and intro or "",
    image = address(pictureFile(390, 510,
        card(at(195, 168, island(app), .82) .. text(app.name, 195, 324, 44, colour[2]) ..
      text(app.intro, 195, 364, 25, "#6B6A8A", { font_weight = "normal" }), app.light))),
    images1 = screenshots(1280, 720), images2 = screenshots(1559, 720), images3 = screenshots(1024, 768) } })

  local icon = pictureFile(160, 160, box(0, 0, 160, 160, 38, colour[1]) .. circle(80, 80, 64, white, .85) ..
    thing(app.sign, 80, 80, 96))
  copy("catalogue/h5/app_" .. app.key .. ".png", icon)
  if app.key ~= "pinyin" then
    recommended = recommended + 1
    list("pinyin/app", { { name = app.name, description = app.intro, size = "已内置", link = page,
          image = address(icon) } })
    picture("App/setting_app_cell_bg" .. recommended, 96, 96, box(0, 0, 96, 96, 32, app.light),
      { slice = { 36, 36, 36, 36 } })
    picture("App/setting_app_download" .. recommended, 150, 84, box(0, 8, 150, 76, 38, colour[2]) ..
      box(0, 0, 150, 76, 38, colour[1]) .. text("看一看", 75, 50, 32, white))
  end
end
