#pragma once
// Variables that keep their value until the application is closed. Level scripts use them like preferences,
// but they are never stored.

namespace sprout::UserDefaultKey {

inline int MainNewSayHi = 0;  // set to 1 when the mascot has greeted the child in the app centre

}  // namespace sprout::UserDefaultKey
