#pragma once
// Flags that level scripts know as preference keys, although they are kept only while the application runs.

namespace sprout::UserDefaultKey {

inline int MainNewSayHi = 0;  // 1 after a home scene has greeted the child

}  // namespace sprout::UserDefaultKey
