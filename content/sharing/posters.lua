-- The backgrounds of the posters that parents share, 1200 by 675 with a card over the lower third, and the signs on the
-- buttons for sharing.
local function poster(path, world, look, headline, colour, left, right)
  local confetti = ""
  for i = 1, 16 do
    local pair = colours[({ "literacy", "pinyin", "english", "knowledge" })[i % 4 + 1]]
    confetti = confetti .. at(190 + i * 131 % 820, 170 + i * 67 % 170, box(-9, -5, 18, 10, 4, pair[1]), 1, i * 47)
  end
  local banner = box(320, 46, 560, 104, 52, colours[colour][2]) .. box(320, 36, 560, 104, 52, colours[colour][1]) ..
    box(348, 44, 504, 30, 15, white, .22) .. text(headline, 600, 108, 56, white)
  return picture("Share/" .. path, 1200, 675, backdrop(world, look, 1200, 675) .. confetti .. banner ..
    circle(600, 320, 140, white, .55) .. thing("panda", 600, 322, 220) .. thing("crown", 640, 196, 84, 14) ..
    thing(left, 372, 350, 150, -10) .. thing(right, 812, 300, 140, 10))
end

local posters = {
  english_level = poster("english_level", "english", 1, "英语闯关成功！", "english", "trophy", "glowing-star"),
  english_game = poster("english_game", "english", 3, "单词小能手！", "english", "bullseye", "balloon"),
  english_book = poster("english_book", "english", 2, "我会读绘本啦！", "english", "open-book", "microphone"),
  literacy = poster("literacy", "literacy", 1, "识字小达人！", "literacy", "books", "pencil"),
  math = poster("math", "math", 4, "数学闯关成功！", "knowledge", "abacus", "trophy"),
}
copy("Res/Game/MathShare/share.png", posters.math)

local function person(x, y, scale) return at(x, y,
  circle(0, -11, 9, white) .. shape("M-15 17a15 16 0 0 1 30 0Z", white), scale) end
local ring = tag("circle", { r = 23, fill = "none", stroke = white, stroke_width = 5 })
for i = 0, 2 do
  local x, y = 23 * math.sin(i * 2.094), -23 * math.cos(i * 2.094)
  ring = ring .. circle(x, y, 13, colours.knowledge[1]) .. circle(x, y, 9.5, white)
end
for name, sign in pairs {
  friend = person(-13, 0, 1.3) .. person(20, 6, .95),
  circle = at(0, 3, ring),
  message = box(-29, -25, 58, 44, 18, white) .. shape("M-16 14v17l20 -15Z", white) ..
    circle(-14, -3, 4.5, colours.pinyin[1]) .. circle(0, -3, 4.5, colours.pinyin[1]) ..
    circle(14, -3, 4.5, colours.pinyin[1]),
  zone = line("M0 -25L8 -8L26 -6L13 7L16 25L0 16L-16 25L-13 7L-26 -6L-8 -8Z", 7, white) ..
    shape("M0 -25L8 -8L26 -6L13 7L16 25L0 16L-16 25L-13 7L-26 -6L-8 -8Z", white),
} do
  centred("Share/" .. name, 72, 72, sign, { scale = 2 })
end

local thumbnail = picture("Share/thumbnail", 200, 200,
  box(0, 0, 200, 200, 44, "#8FD9FF") .. thing("panda", 100, 102, 150))
for _, backEnd in ipairs { "chinese", "pinyin", "english", "math" } do
  settings(backEnd, { share_image = address(thumbnail), share_description = "识字、拼音、英语、数学和常识，五座小岛等着孩子去探险。" })
end

return posters
