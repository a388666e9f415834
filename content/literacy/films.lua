-- The films of the built-in literacy lessons: an object turns into its Chinese character, the strokes are drawn, and
-- the word is spoken.
local lessons = {
  { look = "day", seen = "看，这是太阳。", same = "太阳就是日。", word = { "sunrise-over-mountains" } },
  { look = "night", seen = "看，弯弯的月亮。", same = "它变成了月。", word = { "full-moon" } },
  { look = 4, seen = "看，一滴水。", same = "它变成了水字。", word = { "potable-water" } },
  { look = "evening", seen = "看，红红的火。", same = "它变成了火字。", word = { "volcano" } },
  { look = "spring", seen = "看，高高的山。", same = "它变成了山字。", word = { "snow-capped-mountain" } },
}

for level, lesson in ipairs(lessons) do
  local row = use("literacy/course").rows[level]
  film("Res/Levels/Item" .. level .. "/Video/lesson.mp4", { world = "literacy", look = lesson.look, pause = .4,
    { say = lesson.seen, { row.picture, enter = level <= 2 and "bottom" or "pop", does = "sway" } },
    { say = lesson.same, { row.picture, into = { text = row.character, label = pinyin(row.pinyin) }, when = .3 } },
    { say = "写一写。", caption = false, { strokes = row.character, size = 400, at = { 640, 330 } } },
    { say = { row.character .. "，", row.word .. "。" }, pinyin = { row.pinyin, row.word_pinyin }, ruby = true,
      { text = row.character, colour = "literacy", does = "pulse" }, { lesson.word[1], comes = .5, does = "hop" } },
  })
end
