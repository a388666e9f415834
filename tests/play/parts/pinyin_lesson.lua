-- Plays pinyin's lessons and its spelling game.
local tracing = dofile "tests/play/parts/tracing.lua"
local lesson = {}

-- Opens a lesson's panel from the map.
function lesson.open(id)
  tap("btnCategory" .. (id - 1) // 5 + 1)
  wait(0.2)
  tap("Level" .. id)
  waitFor("btnBegin")
  wait(0.5)
end

function lesson.close()
  tap "body/btnClose"
  wait(0.2)
end

-- Traces the letters of one writing scene, or watches how they are written.
function lesson.write()
  local name = scene()
  wait(0.5)
  for _ = 1, not exists "Player" and 0 or ask("Player", "m_IsNewVersion") and 2 or 1 do
    tracing.pass(0.3)
    wait(1)
  end
  waitUntil(function() return scene() ~= name end, 40, "the end of " .. name)
end

-- Answers all questions of one game; the first answer to each of the first `mistakes` questions is wrong. `seen` is
-- called at each question.
function lesson.game(mistakes, seen)
  local name = scene()
  waitUntil(function()
    if scene() ~= name then return true end
    if not exists "right" then return end
    wait(0.5)
    if seen then seen() end
    if (mistakes or 0) > 0 and exists "field/tile" then
      mistakes = mistakes - 1
      tap "field/tile"
      wait(0.2)
    end
    tap "right"
  end, 120, "the end of " .. name)
end

-- Plays films, writing scenes and games in their order, until another kind of scene opens. Returns the names of the
-- scenes. `options.mistakes` is the number of mistakes in each game; `options.seen(scene)` is called once in each
-- scene.
function lesson.play(options)
  options = options or {}
  local names = {}
  waitUntil(function() return scene() ~= "SpellMainScene" and scene() ~= "WriteListScene" end, 30, "the lesson")
  for _ = 1, 2000 do
    local name = scene()
    local isNew = name ~= names[#names]
    local function seen()
      if isNew and options.seen then options.seen(name) end
      isNew = false
    end
    if name ~= "SpellVideoScene" and name ~= "SpellLoadingScene" and not name:find "scene_%d" then return names end
    if isNew then names[#names + 1] = name end
    if name:find "^writescene" then
      wait(1)
      seen()
      lesson.write()
    elseif name:find "^scene" then
      lesson.game(options.mistakes, seen)
    else
      wait(0.5)
      seen()
    end
  end
  error("the lesson does not end; the scene is " .. scene(), 2)
end

-- Spells all words of a spelling activity and returns to the list. `seen(wanted)` is called before each tap.
function lesson.spell(seen)
  waitScene("SpellScene")
  waitUntil(function()
    if scene() ~= "SpellScene" then return true end
    local wanted = ask("Spell_Main", "Wanted")
    if wanted == "" then return end
    if seen then seen(wanted) end
    tap(wanted)
  end, 200, "the end of the spelling")
end

return lesson
