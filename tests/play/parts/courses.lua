-- Chooses which lessons, quizzes, books or films of a course a script plays: the first, the last and a random one.
-- COURSES=all in the environment makes it play all of them, COURSES="3 17" those. `./test --courses` runs each script
-- that loads this file, so no other file in parts/ may load it.
local wanted = os.getenv "COURSES"
local courses = { all = wanted == "all" }

-- Switches the time limits off, since playing whole courses would reach them.
local function allowHoursOfPlay()
  for _, key in ipairs { "kUserDefault_TimeLimit", "kUserDefault_TimeLimit_Spell", "EN_UserDefault_TimeLimit",
    "Math_UserDefault_TimeLimit", "KL_kUserDefault_TimeLimit" } do setPref(key, 0) end
  focus(false)  -- a sub-app reads its time limit again when the application comes to the front
  focus(true)
end

local function choose(count, most)
  local ids = {}
  if wanted and not courses.all then
    for id in wanted:gmatch "%d+" do ids[#ids + 1] = tonumber(id) <= count and tonumber(id) or nil end
    return ids
  end
  local size = math.min(count, courses.all and (most or count) or 3)
  ids[1] = 1
  for place = 2, size - 1 do  -- one random lesson from each part of the course between the first and the last
    local function edge(stretch) return 2 + (count - 2) * stretch // (size - 2) end
    ids[place] = math.random(edge(place - 2), edge(place - 1) - 1)
  end
  ids[size] = count
  return ids
end

-- Returns the chosen numbers one by one: `for id in courses.pick("math levels", 30) do`. In long courses "all" means
-- `most` of them. The line that is printed at the loop's end appears in the summary of `./test --courses`.
function courses.pick(what, count, most)
  local ids, place = choose(count, most), 0
  if wanted then allowHoursOfPlay() end
  return function()
    place = place + 1
    print(ids[place] and ("%s: %d"):format(what, ids[place]) or ("played %d of %d %s"):format(#ids, count, what))
    return ids[place]
  end
end

return courses
