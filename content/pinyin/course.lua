-- The pinyin course: its 20 lessons and their activities. Everything else about the course is made from this table and
-- from units.lua. "v" stands for ü.
--
-- new      the sounds that the lesson introduces; "/" separates those of its first and its second activity
-- spells   the initials or finals of its spelling words, separated in the same way
-- rule     a spelling rule that applies from this lesson on
-- has      its activities: w(rite), r(ead), s(pell), t(est); a doubled letter means two of that kind
local lessons = {
  { title = "单韵母", new = "a o e", has = "wrt" },
  { title = "单韵母", new = "i u v", has = "wrt" },
  { title = "声母", new = "b p m f", has = "wr" },
  { title = "拼读", spells = "b p m f", rule = "two parts", has = "st" },
  { title = "声母", new = "d t n l", has = "wr" },
  { title = "拼读", spells = "d t n l", has = "st" },
  { title = "声母", new = "g k h / j q x", has = "wwrr" },
  { title = "拼读", spells = "g k h j q x", rule = "no dots", has = "st" },
  { title = "三拼音节", spells = "ia ua uo", rule = "three parts", has = "st" },
  { title = "声母", new = "z c s / zh ch sh r", has = "wwrrt" },
  { title = "整体认读音节", new = "zi ci si / zhi chi shi ri", has = "rrt" },
  { title = "拼读", spells = "z c s zh ch sh r", has = "s" },
  { title = "声母", new = "y w / yi wu yu ye", spells = "y w", has = "wrrst" },
  { title = "复韵母", new = "ai ei ui", spells = "ai ei ui", has = "wrst" },
  { title = "复韵母", new = "ao ou iu", spells = "ao ou iu", has = "wrst" },
  { title = "复韵母", new = "ie ve er yue", spells = "ie ve er", has = "wrst" },
  { title = "前鼻韵母", new = "an en in un vn", has = "wr" },
  { title = "后鼻韵母", new = "ang eng ing ong", has = "wr" },
  { title = "拼读", spells = "an en in un / ang eng ing ong", has = "sst" },
  { title = "整体认读音节", new = "yuan yin yun ying", has = "rtt" },
}

local function wordsOf(line)
  local found = {}
  for word in (line or ""):gmatch("%l+") do found[#found + 1] = word end
  return found
end

-- Splits the sounds of a lesson among its activities of one kind.
local function shares(line, count)
  if count < 2 or not (line or ""):find("/") then return { wordsOf(line), wordsOf(line) } end
  return { wordsOf(line:match("(.*)/")), wordsOf(line:match("/(.*)")) }
end

-- `write`, `read`, `spell` and `test` list the activities of each kind: { lesson =, second =, units = }. `rules` has
-- the lesson from which each spelling rule applies.
local course = { lessons = lessons, write = {}, read = {}, spell = {}, test = {}, rules = {} }

for id, lesson in ipairs(lessons) do
  lesson.id, lesson.units = id, wordsOf(lesson.new)
  lesson.about = lesson.new and lesson.units or wordsOf(lesson.spells)
  if lesson.rule then course.rules[lesson.rule] = id end
  for letter, kind in pairs { w = "write", r = "read", s = "spell", t = "test" } do
    local count = select(2, lesson.has:gsub(letter, ""))
    local units = shares(kind == "spell" and lesson.spells or lesson.new or lesson.spells, count)
    -- Syllables that are read as a whole are only read, not traced.
    if kind == "write" and count == 1 then units = { wordsOf((lesson.new:gsub("y%l+", ""):gsub("wu", ""))) } end
    for place = 1, count do
      table.insert(course[kind], { lesson = id, second = place == 2, units = units[place] })
    end
  end
end

return course
