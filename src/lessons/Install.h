#pragma once
// Connects the lessons with the rest of the application: sets what packages may use, and how level scripts
// are unloaded.

namespace sprout::lessons {

void Install();

}  // namespace sprout::lessons
