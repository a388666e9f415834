#pragma once
// The Lua library that every sandbox loads before the package's scripts: classes, tasks, vectors.
namespace sprout {
extern const char* const ScriptPrelude;
}
