-- The invitation poster, the pictures of the reading week, the adverts (off until a server turns them on), and the
-- learning time after which an advertiser is told of a new learner.
local apps = use "sharing/apps"

local function banner(words, x, y, width, size, colour)
  local height = size * 1.8
  return box(x - width / 2, y - height / 2 + 10, width, height, height / 2, colours[colour][2]) ..
    box(x - width / 2, y - height / 2, width, height, height / 2, colours[colour][1]) ..
    text(words, x, y + size * .35, size, white)
end
local function rounded(width, height, inner)
  return tag("clipPath", { id = "round" }, box(0, 0, width, height, 32)) .. group(inner, { clip_path = "url(#round)" })
end

-- The background of the invitation poster. The application adds the QR code: 200 by 200, 80 from the right edge and 130
-- from the lower one.
local subjects = ""
for i, app in ipairs(apps) do
  local x, y = 540 + (i - 3) * 196, 1130 + math.abs(i - 3) ^ 2 * -14
  subjects = subjects .. circle(x, y + 10, 88, colours[app.key][2]) .. circle(x, y, 88, colours[app.key][1]) ..
    circle(x, y, 74, white, .9) .. thing(app.sign, x, y, 108) .. text(app.name, x, y + 156, 48)
end
local invitation = address(pictureFile(1080, 1920, at(0, 0, backdrop("literacy", 1, 720, 1280), 1.5) ..
  banner("和我一起学吧！", 540, 330, 860, 96, "literacy") .. circle(540, 740, 250, white, .6) ..
  thing("panda", 540, 744, 380) .. thing("balloon", 880, 640, 190, 12) .. thing("glowing-star", 200, 680, 150, -12) ..
  subjects .. box(40, 1562, 1000, 280, 56, colours.cream[2]) .. box(40, 1548, 1000, 280, 56, paper) ..
  text("五座小岛，等你来探险", 410, 1670, 58) .. text("扫一扫，看看我们在学什么", 410, 1752, 42, "#6B6A8A") ..
  box(786, 1576, 228, 228, 20, white)))
for _, backEnd in ipairs { "chinese", "pinyin", "english", "math" } do
  settings(backEnd, { invite_share_image = invitation, invite_url = "~/h5/invite.htm?from=" .. backEnd })
end
copy("catalogue/h5/invite.png",
  pictureFile(620, 250, rounded(620, 250, at(0, -50, backdrop("literacy", 1, 1240, 720), .5) ..
  thing("panda", 250, 140, 150) .. thing("rabbit-face", 390, 140, 140) .. thing("red-heart", 320, 56, 54))))

local function readingWeek(width, height)
  local days, middle = "", width / 2
  for day, name in ipairs { "一", "二", "三", "四", "五", "六", "日" } do
    local x, pair = middle + (day - 4) * 104, colours[apps[(day - 1) % #apps + 1].key]
    days = days .. circle(x, height - 88, 42, pair[2]) .. circle(x, height - 94, 42, pair[1]) ..
      text(name, x, height - 80, 40, white)
  end
  return pictureFile(width, height, rounded(width, height, backdrop("literacy", "spring", width, height) ..
    banner("亲子共读周", middle, 78, 460, 56, "literacy") .. text("每天十分钟，和孩子一起读一本书", middle, 190, 36) ..
    thing("panda", middle - 170, height / 2 + 40, 150) .. thing("open-book", middle, height / 2 + 40, 170) ..
    thing("rabbit-face", middle + 170, height / 2 + 34, 150) .. days))
end
local onPhones = readingWeek(960, 520)
copy("catalogue/h5/reading.png", onPhones)
settings("centre", { enable_activity_entry = 1, activity_mobile_image = address(onPhones),
  activity_pad_image = address(readingWeek(900, 640)), activity_h5_url = "~/h5/reading.htm",
  kdv_h5_url = "~/h5/reading.htm" })
local withFriends = pictureFile(960, 520, rounded(960, 520, backdrop("literacy", 1, 960, 520) ..
  banner("邀请好朋友", 480, 78, 460, 56, "english") .. text("和小伙伴一起去五座小岛探险", 480, 190, 36) ..
  thing("panda", 310, 360, 190) .. thing("red-heart", 480, 330, 90) .. thing("rabbit-face", 650, 360, 180)))
list("chinese/activity/list", {
  { activity_id = "1", image = address(onPhones), show_rule = "always", link_type = "h5", enable_mina = 0,
    link_data = { link_url = "~/h5/reading.htm" } },
  { activity_id = "2", image = address(withFriends), show_rule = "always", link_type = "invite", enable_mina = 0,
    link_data = {} } })

-- The picture that is shown until the server's poster has been downloaded.
for name, size in pairs { mobile = { 960, 520 }, pad = { 900, 640 } } do
  local width, height = table.unpack(size)
  picture("Share/activity_" .. name, width, height,
    rounded(width, height, backdrop("literacy", "spring", width, height) ..
    banner("亲子活动", width / 2, 78, 400, 56, "literacy") .. thing("wrapped-gift", width / 2, height / 2 + 40, 220)))
end

local advert = address(pictureFile(1024, 768, backdrop("pinyin", 1, 1024, 768) ..
  banner("亲子共读周", 512, 190, 520, 64, "pinyin") .. text("每天十分钟，和孩子一起读一本书", 512, 320, 40) ..
  thing("panda", 350, 500, 200) .. thing("open-book", 540, 510, 190) .. thing("parrot", 710, 500, 160)))
settings("pinyin", { splash_ad_enable = 0, splash_ad_image = advert, splash_ad_link = "~/h5/reading.htm",
  ad_image = address(onPhones), ad_link = "~/h5/reading.htm" })

local seconds = {}
for vendor in ("oppo oppo_flow baidu vivo huawei xiaomi baidu_flow sm honor douyin"):gmatch "%S+" do
  seconds[vendor .. "_register_sec"], seconds[vendor .. "_success_sec"] = 30, 300
end
for _, backEnd in ipairs { "chinese", "english", "knowledge" } do settings(backEnd, seconds) end
