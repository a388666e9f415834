-- The album of poems. Each poem has a film, which says its title, then each line with a picture, and ends with the
-- whole text.

local function scroll(poem)
  local drawn = box(-270, -250, 540, 500, 16, paper) .. box(-294, -268, 588, 30, 15, "#B98A5E") ..
    box(-294, 238, 588, 30, 15, "#B98A5E") .. text(poem[1], 0, -160, 62, colours.literacy[2]) .. text(poem[3], 0, -108,
      32)
  for i = 5, #poem do drawn = drawn .. text(poem[i][1], 16, -34 + (i - 5) * 74, 54) end
  return drawn
end

local function storyOf(poem)
  local story = { world = "literacy", look = poem.look, backdrop = poem.backdrop, ruby = true, pace = 100, lead = .7,
    pause = 1.2 }
  local hasPoet = poem[3] ~= ""
  story[1] = { say = { poem[1], hasPoet and poem[3] or nil }, pinyin = { poem[2], poem[4] }, caption = false,
    pause = .6,
    { text = poem[1], size = 190, colour = "literacy", label = hasPoet and poem[3] or nil } }
  for i = 5, #poem do
    local verse = poem[i]
    story[#story + 1] = { say = verse[1], pinyin = verse[2], look = verse.look, backdrop = verse.backdrop,
      table.unpack(verse, 3) }
  end
  story[#story + 1] = { seconds = 4, { drawing = scroll(poem), at = { 660, 340 }, enter = "top" } }
  return story
end

for category, tab in ipairs(use "poems/poems") do
  local sign = address(pictureFile(96, 96, thing(tab.sign, 48, 48, 88)))
  list("chinese/video/category",
    { { category_id = category, name = tab.name, normal_image = sign, active_image = sign, rank = category } })
  for rank, poem in ipairs(tab.poems) do
    local story = storyOf(poem)
    list("chinese/video/list", { { category_id = category, name = poem[1], rank = rank, play_num = 0,
      video = address(film(story)), image = address(thumbnail(story, poem.cover + 1)) } })
  end
end
