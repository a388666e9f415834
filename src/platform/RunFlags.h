#pragma once
// What stands among the preference keys, but is only kept as long as the application runs.

namespace sprout::UserDefaultKey {

inline int MainNewSayHi = 0;  // 1 once a home has greeted the child

}  // namespace sprout::UserDefaultKey
