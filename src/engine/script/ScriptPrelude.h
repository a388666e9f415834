#pragma once
// The script that every domain runs before the package's own: classes, tasks, vectors. Written in Lua.
namespace sprout {
extern const char* const ScriptPrelude;
}
