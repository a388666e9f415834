#pragma once
// Prepares the application for running lessons: sets which parts of it downloaded lessons can use, and how
// their scripts are unloaded.

namespace sprout::lessons {

void Install();

}  // namespace sprout::lessons
