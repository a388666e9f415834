-- Tablets of partner companies start the application with a link to one of its pages. COURSES=all in the environment
-- tries every link that exists.
local start = dofile "tests/play/parts/start.lua"
local sharing = dofile "tests/play/parts/sharing.lua"
local courses = dofile "tests/play/parts/courses.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local home = "MainNewSceneKDV"
local pages = {
  { "math_classify2", "MathMainScene" }, { "chinese_lesson1", "recognizescene" }, { "abc_main", "EnglishMainSceneNew" },
  { "spell_main", "SpellMainScene" }, { "nothing_known", home }, { "math_unknown", home }, { "openchinese", home },
}
local others = {
  { "chinese_main", "MainScene" }, { "chinese_paragon", "ChineseRadical" }, { "chinese_exam", "ExamScene" },
  { "chinese_training", "ChineseTraining" }, { "chinese_picbooks", "BookList" },
  { "chinese_dictionary", "ChineseDictionaryScene" }, { "math_main", "MathMainScene" }, { "math_lesson1", "scene_1" },
  { "math_exam", "MathExamListScene" }, { "math_expansion", "MathKnowledgeListScene" },
  { "abc_lesson1", "English" }, { "abc_zazarizuvi", "EnglishZazariZuviListScene" },
  { "abc_picbooks", "EnglishBookListScene" }, { "abc_paint", "EnglishPaintListScene" }, { "abc_song", "SongListScene" },
  { "spell_lesson1", "writescene_1" }, { "spell_training", "SpellTrainingScene" },
  { "spell_write", "WriteListScene" },
  { "spell_read", "ReadListScene" }, { "spell_exam", "SpellExamListScene" }, { "spell_dictionary", "DictionaryScene" },
}
if courses.all then table.move(others, 1, #others, #pages + 1, pages) end

local function startWith(action)
  sharing.useDevice { GetUmConfigTag = "CorbalentZx", getMachineId = "tablet", GetKdvChineseAction = action }
end

local function arrives(wanted)
  for _ = 1, 200 do
    if scene():find("^" .. wanted) then return true end
    wait(0.3)
  end
end

local lost = {}
for number, page in ipairs(pages) do
  startWith(page[1])
  if number == 1 then start.agree() end
  if not arrives(page[2]) then lost[#lost + 1] = page[1] .. " ends in " .. scene() end
  wait(2)
  restart()
end
assert(#lost == 0, table.concat(lost, "; "))

-- When the login fails, the child does not stay on the first scene.
startWith "math_main"
network(false)
told()
waitScene("LoginScene", 5)
restart()
startWith "math_main"
fail("CutOff", "/math/v1/user/", 9)
waitScene("LoginScene", 30)
