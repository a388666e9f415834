-- Which lessons, tests, books or films of a course a script plays: the first, the last and one by the seed.
-- With COURSES=all in the environment it plays every one, with COURSES="3 17" those.
-- `./test --courses` runs each script that loads this file, so only scripts load it, and no other part.
local wanted = os.getenv "COURSES"
local courses = { all = wanted == "all" }

-- A rest would come in the middle of them.
local function allowHoursOfPlay()
  for _, key in ipairs { "kUserDefault_TimeLimit", "kUserDefault_TimeLimit_Spell", "EN_UserDefault_TimeLimit",
    "Math_UserDefault_TimeLimit", "KL_kUserDefault_TimeLimit" } do setPref(key, 0) end
  focus(false)  -- the sub-app reads its limit whenever it goes on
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
  for place = 2, size - 1 do  -- one from each stretch between the first and the last
    local function edge(stretch) return 2 + (count - 2) * stretch // (size - 2) end
    ids[place] = math.random(edge(place - 2), edge(place - 1) - 1)
  end
  ids[size] = count
  return ids
end

-- For a loop: `for id in courses.pick("math levels", 30) do`. Of a long course "all" means `most`. The line that it
-- prints at the loop's end goes into the summary of `./test --courses`.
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
