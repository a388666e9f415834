-- Pictures of the literacy map and of the lists of characters.

-- The signs of a map page's three stages: seedling, tree, forest.
for stage, name in ipairs { "seedling", "deciduous-tree", "national-park" } do
  picture("Main1/stage" .. stage, 88, 96,
    circle(44, 52, 44, ink, .2) .. circle(44, 44, 44, white) .. thing(name, 44, 42, 58))
end
picture("MianOne/lock/dialog_level_select1", 240, 100,
  box(0, 8, 240, 92, 46, colours.english[2]) .. box(0, 0, 240, 92, 46, colours.english[1]))
picture("MianOne/lock/dialog_level_select2", 240, 100,
  box(0, 8, 240, 92, 46, colours.english[2]) .. box(0, 0, 240, 92, 46, colours.english[1]))

-- The cells in the lists of characters: learned, being learned, not learned yet, skipped.
for name, pair in pairs {
  ["ChineseNew/study"] = { "#FFE3B0", "#F2C87E" }, ["ChineseNew/un_master"] = { "#D9F3DC", "#A9DDB4" },
  ["ChineseNew/un_study"] = { "#FFFFFF", "#DDE5E1" }, ["ChineseNew/skip"] = { "#DCEBF7", "#B3D0E6" },
  ["MainFirstSkip/word_bg"] = { "#FFFFFF", "#E6DCC6" },
  ["MainFirstSkip/word_bg_select"] = { "#FFE3B0", colours.knowledge[1] },
} do
  picture(name, 108, 116, box(0, 8, 108, 108, 30, pair[2]) .. box(0, 0, 108, 108, 30, pair[1]),
    { slice = { 30, 30, 30, 38 } })
end
