#pragma once
// Flags that stand among the preference keys, but are only kept as long as the application runs.

namespace sprout::UserDefaultKey {

inline int MainNewSayHi = 0;  // 1 once a home has greeted the child

}  // namespace sprout::UserDefaultKey
