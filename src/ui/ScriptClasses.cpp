/*
 * Defines the Lua side of buttons and state machines and supplies level scripts with channel
 * numbers. AddScriptClasses runs the Lua text in a script domain. The last loop of that text calls
 * back into C++ through ChannelFields.All and copies the numbers into global tables such as
 * AppConst. Those tables, as well as `class` and FindObject, must therefore exist in the domain
 * before AddScriptClasses is called.
 */
#include "ui/ScriptClasses.h"

#include "engine/script/ScriptDomain.h"
#include "platform/BuildSettings.h"
#include "platform/Channels.h"

namespace sprout {
namespace {

// A TriggerButton stores only its own data, such as Name; the keys in `buttonFields` are read from
// and written to the component. If the object isn't found, Name is "" and the listener methods do
// nothing. In FSMMachine, AddState keeps the first state added under a key. ChangeState does
// nothing until SetIdle has chosen a first state, and it calls Exit on the old state before Enter
// on the new one. UnSafeReference climbs the base classes of the current state and raises an error
// if `wanted` isn't among them.
constexpr const char* Classes = R"lua(
-- TriggerButton("card", "_Collider2D"):AddClickListener(function() … end); its fields are the component's.
TriggerButton = class("TriggerButton")
local buttonFields = {normalColor = true, enterColor = true, pressdownColor = true, disableColor = true,
                      scaleAnim = true, feedback = true, Interactable = true, touch_interal = true, IgnoreUI = true}
local function button(self) return self.sceneObject:Get("TriggerButtonComponent") end

function TriggerButton:Init(object, kind)
  if type(object) == "string" then object = FindObject(object) end
  self.Name = object and object:Name() or ""
  self.sceneObject = object
  if not object then return print("not have this gameobject") end
  if not button(self) then object:Add("TriggerButtonComponent").RayCasterType = kind or "_Collider" end
end
function TriggerButton:AddClickListener(sender)
  if self.Name ~= "" then self._event:Add(sender) end
end
function TriggerButton:AddStaticClickListener(sender)
  if self.Name ~= "" then self._event:Set(sender) end
end
function TriggerButton:RemoveAllClickListener()
  if self.Name ~= "" then self._event:Clear() end
end
function TriggerButton:FixGraphic(value) button(self):Yield(value) end
function TriggerButton:__index(key)
  if key == "_event" then return button(self).ClickEvent end
  if buttonFields[key] then return button(self)[key] end
  return TriggerButton[key]
end
function TriggerButton:__newindex(key, value)
  if not buttonFields[key] then return rawset(self, key, value) end
  button(self)[key] = value
  if key == "IgnoreUI" then self:FixGraphic(value) end
end

-- Idle = class("Idle", FSMState) with Enter, Exit and Update; machine:AddState("idle", Idle(machine))
FSMState = class("FSMState")
function FSMState:Init(machine) self.m_machine = machine end

FSMMachine = class("FSMMachine")
function FSMMachine:Init() self.collections = {} end
function FSMMachine:AddState(key, value) self.collections[key] = self.collections[key] or value end
function FSMMachine:SetIdle(value)
  if not self.collections[value] then return end
  self.m_current = self.collections[value]
  self.m_current:Enter()
end
function FSMMachine:ChangeState(value)
  if not (self.collections[value] and self.m_current) then return end
  self.m_current:Exit()
  self:SetIdle(value)
end
function FSMMachine:Update()
  if self.m_current then self.m_current:Update() end
end
function FSMMachine:UnSafeReference(wanted)
  local kind = self.m_current and getmetatable(self.m_current)
  while kind and wanted and kind ~= wanted do kind = kind.base or error("the state is no " .. wanted.__name, 2) end
  return self.m_current
end

StaticUtilities = {Extension = {Ext_Component_GetReference = function(obj, kind) return obj:Get(kind) end}}

for name, fields in pairs(ChannelFields.All()) do
  for field, id in pairs(fields) do rawset(_G[name], field, id) end
end
)lua";

}  // namespace

// Gives level scripts the numbers of the distribution channels, by the names of their constants. The tags of
// the channels stay hidden, because requests are signed with them.
namespace ChannelFields {
// Returns one record for each Lua table, with field names as keys. For example, a channel "x" of
// the back end "math" becomes MathAppConst.channel_id_Android_x, with the first column of its row
// as the value.
static Record All() {
  static constexpr std::array<const char*, 3> Tables[] = {
      {"AppConst", "chinese", "channel_id_Android_"},
      {"AppConst", "centre", "channel_id_"},
      {"AppConstSpell", "pinyin", "channel_id_Android_"},
      {"EnglishAppConst", "english", "channel_id_Android_"},
      {"MathAppConst", "math", "channel_id_Android_"},
      {"KnowledgeAppConst", "knowledge", "channel_id_Android_"}};
  // AppConst occurs twice in the list, so the fields are collected by table name first; both back
  // ends then end up in one record. Their different prefixes keep the field names apart.
  std::map<std::string, Record> tables;
  for (auto& [name, backEnd, prefix] : Tables) {
    tables[name]["channel_id_iPhone"] = 1;
    tables[name]["channel_id_iPad"] = 1;
    // A back end without channel settings adds no rows, but its table still gets the two fixed
    // fields above.
    if (const Record* rows = BuildSetting(fmt::format("channels.{}", backEnd)).AsRecord())
      for (auto& [channel, row] : *rows) tables[name][prefix + channel] = row[0];
  }
  tables["AppConst"]["channel_id_Android"] = FindChannel("centre", {}).id;
  tables["AppConstSpell"]["channel_id_Android"] = PinyinChannel().id;
  Record all;
  for (auto& [name, fields] : tables) all[name] = std::move(fields);
  return all;
}
}  // namespace ChannelFields
// The Lua text calls ChannelFields.All by this name, so renaming it here means changing the script
// too.
DESCRIBE_NAMESPACE(ChannelFields, Function(All));

void AddScriptClasses(ScriptDomain& domain) {
  // A script error is logged and not passed on, so the caller can't tell from the call whether the
  // classes exist.
  if (auto run = domain.Run(Classes, "ScriptClasses"); !run) domain.Log(run.error());
}

}  // namespace sprout
