#pragma once
// Adds the Lua classes that level scripts can use for buttons and state machines.

namespace sprout {

class ScriptDomain;
void AddScriptClasses(ScriptDomain& domain);

}  // namespace sprout
