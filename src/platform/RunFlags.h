#pragma once
// Flags that last only while the application runs. Level scripts know them as preference keys.

namespace sprout::UserDefaultKey {

inline int MainNewSayHi = 0;  // set to 1 once a home scene has greeted the child

}  // namespace sprout::UserDefaultKey
