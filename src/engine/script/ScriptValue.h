#pragma once
// The Lua bindings: values between scripts and C++. Only for this folder.
#include "engine/core/Value.h"

struct lua_State;

namespace sprout {

void PushValue(lua_State* lua, const Value& value);
Value ReadValue(lua_State* lua, int index);
void AddValues(lua_State* lua);    // objects, components, resources, events and the described namespaces
void AddPatterns(lua_State* lua);  // find, match, gmatch and gsub of texts, counted step by step

// A function for scripts: what it throws becomes an error of the script.
using ScriptFunction = int (*)(lua_State*);
int CallFromScript(lua_State* lua, ScriptFunction run);
template <ScriptFunction run>
int ForScripts(lua_State* lua) {
  return CallFromScript(lua, run);
}

}  // namespace sprout
