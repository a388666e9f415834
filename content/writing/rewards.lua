-- Makes a template for each reward that a child gets while it writes, with its skeleton, states and sounds. The
-- application plays the states by their names (see src/writing/characters/Rewards.h).
-- Returns the names of the rewards in the order in which lessons use them: `classic` are the older ones for colouring
-- and dragging, `repeated` those for writing.
local cast = use "writing/figures"
local MostStrokes = 20
local home, padHome = { -4.12, -3.25 }, { -4.85, -2.5 }

local function armature(figure) return { skeleton = "Skeletons/Rewards/" .. figure, order = 5 } end
local function sparks(name, place)
  return { name = name, at = place,
    Armature = { skeleton = "Skeletons/Rewards/sparks", animation = "rest", order = 6 } }
end

-- An animated object for the component AnimatorLite. A state is { name, animation, loops = true, next = state, when = {
-- condition, state } }; its animation may be left out if it has the state's name. `when` is checked before `next`.
local function lite(figure, first, states)
  local list = {}
  for i, state in ipairs(states) do
    local ways = array {}
    if state.when then table.insert(ways, { transition_name = state.when[2], conditions = { state.when[1] } }) end
    if state.next then table.insert(ways, { transition_name = state.next }) end
    list[i] = { state = state[1], motion = state[2] or state[1], isLooping = state.loops, transitions = ways }
  end
  local parameters = {}
  for i, name in ipairs { "count", "caddyType", "type", "isWrite", "isEnd" } do
    parameters[i] = { m_Name = name, m_Type = i > 3 and "Bool" or "Int" }
  end
  local shown = armature(figure)
  shown.animation = list[1].motion
  return { name = "Animator", Armature = shown,
    AnimatorLite = { anim = ".", defaultState = first, parameters = parameters, animatorLiteStates = list } }
end

-- An animated object for the component AnimatorMini, which plays animations by numbers; the older rewards use it.
-- `when` has the value that the parameter "turn" must have, and the state that follows then.
local numbered = 100
local function mini(figure, name, states)
  local children = {}
  cast[figure].also = cast[figure].also or {}
  for i, state in ipairs(states) do
    numbered = numbered + 1
    cast[figure].also[tostring(numbered)] = state[2]
    local ways = array {}
    if state.when then
      table.insert(ways, { ConditionLabel = { next_tag = state.when[2],
            _fields = { { condition = 1, bool_value = state.when[1] } } } })
    end
    if state.next then table.insert(ways, { ConditionLabel = { next_tag = state.next } }) end
    children[i] = { name = state[1], StateLabel = { motion = numbered, loop = state.loops }, children = ways }
  end
  return { name = name, Armature = armature(figure), children = children,
    AnimatorMini = { anim = ".", enable_on_awake = false, parameters = { { condition = "goesOn", selection = "Bool" },
      { condition = "turn", selection = "Bool" }, { condition = "side", selection = "Int" } } } }
end

local function poses(states, colours, loops)
  for _, colour in ipairs(colours) do
    table.insert(states, 1, { colour .. "_write", loops = true })
    table.insert(states, 1, { colour .. "_idle", loops = loops })
  end
  return states
end

local function eater()
  local states = {}
  for from, targets in ("g:ybp y:bp b:yp p:yb"):gmatch "(%a):(%a+)" do
    for to in targets:gmatch "." do table.insert(states, { from .. "_" .. to, next = to .. "_prepare" }) end
    table.insert(states, { from .. "_prepare", next = from .. "_idle" })
  end
  return lite("eater", "g_idle", poses(states, { "y", "b", "p", "g" }))
end

local function balloons(colour)
  local states = { { "idle", colour .. "_idle", loops = true }, { "over", "cheer", next = "jump" }, { "jump", "jump" } }
  for i = 1, 5 do table.insert(states, { tostring(i + 1), colour .. "_pop" .. i, when = { true, "over" } }) end
  return mini("balloons", colour, states)
end

local function drink(juice)
  local states = { { "idle", juice .. "_idle", loops = true }, { "last", juice .. "_last", next = "end" },
    { "end", juice .. "_happy" } }
  for i = 1, 4 do table.insert(states, { tostring(i + 1), juice .. "_sip" .. i }) end
  return mini("drink", juice, states)
end

-- The effects of a machine: sparks where pieces appear, and the path on which it flies up, around the screen and back.
local function flight(children)
  for name, way in pairs { ["1p"] = { false, { -3.4, 0 }, { 0, 2 }, { 11, 5 } },
    ["2p"] = { { -11, 4 }, { -6, 0.5 }, false } } do
    local function path(place)
      local nodes = {}
      for i, node in ipairs(way) do nodes[i] = node or place end
      return { pathName = name, nodes = nodes, nodeCount = #nodes }
    end
    children[name == "1p" and 2 or 3] = { name = name, TweenPath = path(home), pad = { TweenPath = path(padHome) } }
  end
  return children
end
local function stage(figure, colour, number)
  return colour .. "_" .. (number <= cast[figure].pieces and number or "shine")
end
local function assembled(figure, start)
  local states = { { "idle", "b_idle" }, { "launch", "b_fire", next = "a" }, { "a", "b_fly", loops = true },
    { "end", "b_happy" } }
  for i = 1, 10 do table.insert(states, { tostring(i), stage(figure, "b", i), when = { true, start } }) end
  local burst = sparks("default2", { 0, 1.3 })
  burst.AnimatorMini = { anim = ".", enable_on_awake = false }
  return flight { mini(figure, "machine", states), false, false, burst }
end
local function builtTwice(figure, afterFire)
  local states, bursts = {}, {}
  for colour in ("bpg"):gmatch "." do
    local isDone = { { parameter = "count", mode = "Equals", threshold = 0 }, colour .. "_fire" }
    table.insert(states, { colour .. "_idle" })
    for i = 1, MostStrokes do table.insert(states, { colour .. "_" .. i, stage(figure, colour, i), when = isDone }) end
    table.insert(states, { colour .. "_fire", next = colour .. afterFire })
    table.insert(states, { colour .. "_fade", colour .. "_fly", next = colour .. "_over" })
    table.insert(states, { colour .. "_over", colour .. "_fly", loops = true })
  end
  for i = 1, MostStrokes do
    bursts[i] = sparks("burst" .. i, { 0.4 * (i % 3 - 1), 0.6 + 0.25 * (i % 7) })
    bursts[i].active = false
  end
  return flight { lite(figure, "b_idle", states), false, false, { name = "boom_anim", children = bursts } }
end

local isEnd = { { parameter = "isEnd", mode = "If" }, "over" }
-- Each older reward: its name, its sounds in Audios/Effects, and its objects. Of several `choices`, one is picked at
-- random.
local classic = {
  { "EatFoodAndChangeColor", "pop", choices = { mini("eater", "eater", { { "idle", "g_idle" },
    { "2", "g_y" }, { "3", "y_b" }, { "4", "b_p" }, { "5", "p_g" } }) } },
  { "EatChip", "pop fanfare", { mini("chips", "machine", { { "idle", "hungry", loops = true },
    { "eat", "3", when = { false, "touch" }, next = "idle" }, { "touch", "eat", next = "touch (1)" },
    { "touch (1)", "over" } }) } },
  { "BeatBalloon", "pop pop pop pop pop fanfare", choices = { balloons "p", balloons "y" } },
  { "FlyMachine", "star open page", assembled("rocket", "launch") },
  { "Drink", "water water water water water fanfare", choices = { drink "kiwi", drink "w" } },
  { "Robot", "star fanfare", assembled("robot", "a") },
  { "Bath", "pop pop water fanfare", { mini("bath", "machine", { { "idle", "idle", loops = true },
    { "status1", "1", when = { true, "end" }, next = "idle" },
    { "status2", "2", when = { true, "end" }, next = "idle" },
    { "end", "wash", next = "end_loop" }, { "end_loop", "over" } }) } },
}
local repeated = {
  { "new_Bath", "pop water", { lite("bath", "idle",
        { { "idle", loops = true }, { "1", loops = true }, { "2", loops = true },
    { "wash", next = "over" }, { "over" } }) } },
  { "new_EatChip", "pop fanfare", { lite("chips", "hungry", { { "hungry", loops = true }, { "wantEat", loops = true },
    { "1", when = isEnd, next = "eat" }, { "2", when = isEnd, next = "eat" }, { "3", when = isEnd, next = "eat" },
    { "eat", next = "hungry" }, { "over" } }) } },
  { "new_Robot", "open fanfare pop pop pop star", builtTwice("robot", "_fade") },
  { "new_EatFoodAndChangeColor", "pop pop star", { eater() } },
  { "new_Drink", "pop water pop pop fanfare", { lite("drink", "w_idle", poses({
    { "kiwi_eat", next = "o_idle" }, { "w_eat", next = "o_idle" }, { "o_eat" } }, { "o", "kiwi", "w" }, true)),
sparks("over") } },
  { "new_FlyMachine", "star open fanfare", builtTwice("rocket", "_over") },
  { "new_BeatBalloon", "pop pop star fanfare", { lite("balloons", "p_appear", poses({
    { "p_appear", next = "p_idle" }, { "y_appear", next = "y_idle" }, { "1", "y_pop", next = "p_appear" },
    { "2", "p_pop", next = "y_appear" }, { "3", "p_pop", next = "over" }, { "over", "jump" } }, { "y", "p" },
  true)) } },
}

local function templates(kinds)
  local names = {}
  for i, kind in ipairs(kinds) do
    local children, clips, animators = kind[3] or kind.choices, {}, array {}
    for sound in kind[2]:gmatch "%S+" do table.insert(clips, "Audios/Effects/" .. sound) end
    for _, child in ipairs(children) do
      if child.children and child.AnimatorMini then table.insert(animators, child.name) end
      if kind.choices then child.active = false end
    end
    table.insert(children, sparks("effect", { 0, 1.6 }))
    table.insert(children, { name = "setting", AudioClipCache = { clips = clips },
      OtherSetting = { animType = kind[1], animators = animators } })
    make("text", "Lessons/Rewards/" .. kind[1] .. ".json",
      encode { name = "reward", at = home, pad = { at = padHome, scale = 0.9 }, children = children })
    names[i] = kind[1]
  end
  return names
end
local kinds = { classic = templates(classic), repeated = templates(repeated), mostStrokes = MostStrokes }
for name, figure in pairs(cast) do skeleton("Skeletons/Rewards/" .. name, figure) end
return kinds
