#pragma once
// Lua classes for level scripts: buttons in the world and state machines.

namespace sprout {

class ScriptDomain;
void AddScriptClasses(ScriptDomain& domain);

}  // namespace sprout
