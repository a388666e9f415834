#include "engine/script/ScriptBehaviour.h"

#include "engine/core/Log.h"
#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/script/ScriptDomain.h"
#include "engine/script/ScriptValue.h"

#include <lauxlib.h>

namespace sprout {

DESCRIBE(ScriptBehaviour, Method(ClassName));

ScriptBehaviour::~ScriptBehaviour() {
  if (!domain) return;
  for (auto& [name, method] : methods) domain->Forget(method);
  domain->Forget(instance);
}

Result<void> ScriptBehaviour::Carry(std::shared_ptr<ScriptDomain> in, const std::string& name) {
  auto made = in->Enter([&](lua_State* lua) {
    lua_getfield(lua, LUA_REGISTRYINDEX, "classes");
    if (lua_getfield(lua, -1, name.c_str()) == LUA_TNIL)
      luaL_error(lua, "there is no class \"%s\"", name.c_str());
    lua_newtable(lua);
    PushValue(lua, Value(this));
    lua_setfield(lua, -2, "component");
    PushValue(lua, Value(object));
    lua_setfield(lua, -2, "object");
    // Lua would run __gc without the step counter.
    lua_pushliteral(lua, "__gc");
    if (lua_rawget(lua, -3) != LUA_TNIL) luaL_error(lua, "there is no __gc for scripts");
    lua_pop(lua, 1);
    lua_pushvalue(lua, -2);
    lua_setmetatable(lua, -2);
    instance = in->Keep(lua);
  });
  if (!made) return made;
  domain = std::move(in);
  className = name;
  return {};
}

bool ScriptBehaviour::PushInstance(lua_State* lua) const {
  if (instance == Missing || &ScriptDomain::Of(lua) != domain.get()) return false;
  lua_rawgeti(lua, LUA_REGISTRYINDEX, instance);
  return true;
}

int ScriptBehaviour::Find(std::string_view method, bool inherited) const {
  if (!domain) return Missing;
  std::string key = (inherited ? "^" : "") + std::string(method);
  for (auto& [known, function] : methods)
    if (known == key) return function;
  int function = Missing;
  auto looked = domain->Enter([&](lua_State* lua) {
    lua_rawgeti(lua, LUA_REGISTRYINDEX, instance);
    lua_getmetatable(lua, -1);
    if (inherited) lua_getfield(lua, -1, "base");
    if (!lua_istable(lua, -1)) return;
    lua_pushlstring(lua, method.data(), method.size());
    if (lua_gettable(lua, -2) == LUA_TFUNCTION) function = domain->Keep(lua);
  });
  if (!looked) domain->Log(looked.error());
  methods.emplace_back(std::move(key), function);
  return function;
}
Value ScriptBehaviour::CallFound(int method, std::span<const Value> arguments) const {
  Value answer;
  if (method == Missing) return answer;
  auto held = domain;
  auto done = held->Enter([&](lua_State* lua) {
    lua_rawgeti(lua, LUA_REGISTRYINDEX, method);
    lua_rawgeti(lua, LUA_REGISTRYINDEX, instance);
    for (const Value& argument : arguments) PushValue(lua, argument);
    lua_call(lua, static_cast<int>(arguments.size()) + 1, 1);
    answer = ReadValue(lua, -1);
  });
  if (!done) held->Log(done.error());
  return answer;
}

bool ScriptBehaviour::Has(std::string_view method) const { return Find(method, false) != Missing; }
Value ScriptBehaviour::Call(std::string_view method, std::initializer_list<Value> arguments) const {
  return CallFound(Find(method, false), std::span(arguments.begin(), arguments.size()));
}
Value ScriptBehaviour::CallInherited(std::string_view method, std::initializer_list<Value> arguments) const {
  return CallFound(Find(method, true), std::span(arguments.begin(), arguments.size()));
}
std::optional<Value> ScriptBehaviour::CallOther(std::string_view method, std::span<const Value> arguments) {
  int found = Find(method, false);
  if (found == Missing) return std::nullopt;
  return CallFound(found, arguments);
}

void ScriptBehaviour::Update() {
  Call("Update");
  if (isUnderPointer) Call("OnPointerOver");
}
bool ScriptBehaviour::TakesTouch(const PointerEvent&) {
  return Has("OnPointerDown") || Has("OnPointerUp") || Has("OnPointerClick");
}
void ScriptBehaviour::OnPointerEnter(const PointerEvent&) {
  isUnderPointer = true;
  Call("OnPointerEnter");
}
void ScriptBehaviour::OnPointerExit(const PointerEvent&) {
  isUnderPointer = false;
  Call("OnPointerExit");
}

void ScriptBehaviour::OnContact(const Contact& contact) {
  if (!Has("OnContact")) return;
  static constexpr const char* Moments[] = {"Begin", "Stay", "End"};
  Record record;
  record["when"] = Moments[static_cast<int>(contact.when)];
  record["passes"] = contact.passes;
  record["own"] = &contact.own;
  record["other"] = &contact.other;
  Call("OnContact", {record});
}

ScriptBehaviour* AddScript(Object& object, std::shared_ptr<ScriptDomain> domain,
                           const std::string& className) {
  domain->Own(*object.GetScene());
  Building untilItsInstanceExists;
  auto* behaviour = dynamic_cast<ScriptBehaviour*>(object.Add(domain->behaviour));
  if (!behaviour) return nullptr;
  auto carried = behaviour->Carry(domain, className);
  if (carried) return behaviour;
  domain->Log(carried.error());
  Destroy(behaviour);
  return nullptr;
}

}  // namespace sprout
