#include "lessons/script/ILScriptBehaviour.h"

#include "engine/script/ScriptDomain.h"
#include "ui/ScriptClasses.h"

namespace sprout {
namespace {

constexpr const char* BaseScript = R"lua(
ILScriptBehaviour = class("ILScriptBehaviour")

function ILScriptBehaviour:ParamsLoaded(values, objects)
  self.dicValueParam, self.dicObjectParam = values, objects
end

function ILScriptBehaviour:LogParamErr(key, type)
  warn("类型为" .. type .. "的参数" .. tostring(key) .. "未获取到对应值")
end

local function whole(text)
  local number = text:match("^%s*[+-]?%d+%s*$") and math.tointeger(tonumber(text))
  if number and number >= -2147483648 and number <= 2147483647 then return number end
end
local readers = {
  String = function(text) return text end,
  Int = whole,
  Float = function(text)
    if text:match("^%s*[+-]?[%d.]+[eE]?[+-]?%d*%s*$") then return tonumber(text) end
  end,
  Bool = function(text)
    if text == "true" then return true end
    if text == "false" then return false end
    local number = whole(text)
    if number then return number == 1 end
  end
}
for name, read in pairs(readers) do
  ILScriptBehaviour["Get" .. name .. "Param"] = function(self, key, default)
    local text, value = (self.dicValueParam or {})[key or ""]
    if text then value = read(text) end
    if value == nil then
      self:LogParamErr(key, name:lower())
      return default
    end
    return value
  end
end

-- With a type, such as "Image", that component of the object.
function ILScriptBehaviour:GetObjectParam(key, type)
  local object = (self.dicObjectParam or {})[key or ""]
  if object == nil then self:LogParamErr(key, type and "object" or "Object") end
  if object == nil or not type then return object end
  return object:Get(type) or error("the parameter " .. key .. " has no " .. type, 2)
end

for i = 1, 6 do ILScriptBehaviour["AnimationEvent" .. i] = function() end end
)lua";

}  // namespace

void AddScriptBase(ScriptDomain& domain) {
  AddScriptClasses(domain);
  if (auto run = domain.Run(BaseScript, "ILScriptBehaviour"); !run) domain.Log(run.error());
}

}  // namespace sprout
