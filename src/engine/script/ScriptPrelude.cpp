#include "engine/script/ScriptPrelude.h"

namespace sprout {

const char* const ScriptPrelude = R"lua(
local classes, steps = ...
local error, pcall, rawequal, rawget, rawset, select, type = error, pcall, rawequal, rawget, rawset, select, type

-- Classes: Card = class("Lesson.Card", Base); then functions Card:Awake(), Card:Update() and so on. Card(…) makes
-- one without an object and calls its Init(…).
function class(name, base)
  if type(name) ~= "string" then error("a class needs a name", 2) end
  local made = {__name = name, base = base}
  made.__index = made
  made.__tostring = function(self) return self.ToString and self:ToString() or name end
  classes[name] = made
  return setmetatable(made, {__index = base, __call = function(_, ...)
    local instance = setmetatable({}, made)
    if instance.Init then instance:Init(...) end
    return instance
  end})
end

-- Tasks: StartTask(self, function() Wait(0.5) … end). They end with the object, like those of C++.
local create, resume, status, yield = coroutine.create, coroutine.resume, coroutine.status, coroutine.yield
function Wait(seconds) yield(seconds or 0) end
function StartTask(owner, task)
  local thread = create(task)
  steps(owner, function()
    local fine, wait = resume(thread)
    if not fine then error(wait, 0) end
    if status(thread) ~= "dead" then return wait or 0 end
  end)
end

-- Vectors and other lists: Vec2(3, 4) + {1, 1} * 2; the members x, y, z, width and height stand for places.
local places = {x = 1, y = 2, z = 3, width = 3, height = 4}
local List = {__metatable = false}
local function each(operate)
  return function(a, b)
    local result, long = {}, type(a) == "table" and a or b
    for i = 1, #long do result[i] = operate(type(a) == "table" and a[i] or a, type(b) == "table" and b[i] or b) end
    return setmetatable(result, List)
  end
end
function List.__index(list, key) return rawget(list, places[key]) end
function List.__newindex(list, key, value) rawset(list, places[key] or key, value) end
List.__add = each(function(a, b) return a + b end)
List.__sub = each(function(a, b) return a - b end)
List.__mul = each(function(a, b) return a * b end)
List.__div = each(function(a, b) return a / b end)
function List.__unm(a) return a * -1 end
function List.__eq(a, b)
  if #a ~= #b then return false end
  for i = 1, #a do if a[i] ~= b[i] then return false end end
  return true
end
function Vec2(x, y) return setmetatable({x, y}, List) end
function Vec3(x, y, z) return setmetatable({x, y, z}, List) end

-- Chance is that of the whole application, so that a game can be repeated.
function math.random(from, to)
  if not from then return Chance.Float(0, 1) end
  if not to then from, to = 1, from end
  return Chance.Int(from, to + 1)
end

-- Replaces the library functions that contain loops. The step limit can't interrupt those, and a table's metatable or a
-- slow comparison could keep them busy for ever.
local rep, concat, sort, unpack = string.rep, table.concat, table.sort, table.unpack
function string.rep(text, count, between)
  return text == "" and (between or "") == "" and "" or rep(text, count, between)
end
-- Converts a position as Lua's own functions do: 2.0 and "2" become 2, and 1.5 is an error.
local function whole(position) return position + 0 | 0 end
local function copy(list, from, to)
  local plain, count = {nil, nil, nil, nil}, 0  -- has room for short lists
  for i = whole(from or 1), whole(to or #list) do
    count = count + 1
    plain[count] = list[i]
  end
  return plain, count
end
function table.concat(list, between, from, to)
  local plain, count = copy(list, from, to)
  return concat(plain, between, 1, count)
end
function table.unpack(list, from, to)
  local plain, count = copy(list, from, to)
  return unpack(plain, 1, count)
end
function table.move(list, from, to, at, target)
  from, to, at, target = whole(from), whole(to), whole(at), target or list
  local first, last, step = from, to, 1
  if at > from and rawequal(list, target) then first, last, step = to, from, -1 end
  for i = first, last, step do target[at + i - from] = list[i] end
  return target
end
function table.insert(list, ...)
  local last, count, at, value = #list + 1, select("#", ...), ...
  if count == 1 then at, value = last, at end
  at = whole(at)
  if count > 2 or at < 1 or at > last then error("nothing can be inserted there", 2) end
  for i = last, at + 1, -1 do list[i] = list[i - 1] end
  list[at] = value
end
function table.remove(list, at)
  local last = #list
  at = whole(at or last)
  if at ~= last and (at < 1 or at > last + 1) then error("nothing can be removed there", 2) end
  local value = list[at]
  for i = at, last - 1 do list[i] = list[i + 1] end
  list[at > last and at or last] = nil
  return value
end
function table.sort(list, before)
  local plain, count = copy(list)
  sort(plain, before and function(a, b) return before(a, b) end or function(a, b) return a < b end)
  for i = 1, count do list[i] = plain[i] end
end

-- Gone is what reaches files or other code, and what would run where no limit reaches it.
dofile, loadfile, load, collectgarbage, math.randomseed, string.dump, coroutine.close = nil
local set = setmetatable
function setmetatable(object, meta)
  if type(meta) == "table" and rawget(meta, "__gc") ~= nil then error("there is no __gc for scripts", 2) end
  return set(object, meta)
end
local function finish(handler, fine, ...)
  if fine then return true, ... end
  return false, handler(...)
end
function xpcall(call, handler, ...) return finish(handler, pcall(call, ...)) end
local function pass(fine, ...)
  if fine then return ... end
  error(..., 0)
end
function coroutine.wrap(call)
  local thread = create(call)
  return function(...) return pass(resume(thread, ...)) end
end
return List
)lua";

}  // namespace sprout
