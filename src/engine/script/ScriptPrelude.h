#pragma once
// What every domain knows before the package's own text: classes, tasks, vectors. Written in Lua.
namespace sprout {
extern const char* const ScriptPrelude;
}
