#pragma once
// Classes that level scripts make and derive from, written in Lua: buttons in the world and state machines.

namespace sprout {

class ScriptDomain;
void AddScriptClasses(ScriptDomain& domain);

}  // namespace sprout
