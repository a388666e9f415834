#pragma once
// The Lua bindings, which convert values between scripts and C++. Only for use inside engine/script.
#include "engine/core/Value.h"

struct lua_State;

namespace sprout {

void PushValue(lua_State* lua, const Value& value);
Value ReadValue(lua_State* lua, int index);
// Adds objects, components, resources, events and the described namespaces to Lua.
void AddValues(lua_State* lua);
// Replaces Lua's find, match, gmatch and gsub by versions that count their steps.
void AddPatterns(lua_State* lua);

// A C++ function for scripts. Exceptions become Lua errors.
using ScriptFunction = int (*)(lua_State*);
int CallFromScript(lua_State* lua, ScriptFunction run);
template <ScriptFunction run>
int ForScripts(lua_State* lua) {
  return CallFromScript(lua, run);
}

}  // namespace sprout
