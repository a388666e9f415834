#pragma once
// Answers the application's calls to the device, where a desktop computer has to play the phone.

namespace sprout {

void UseDesktopAnswers();  // answers from a device file have priority

}  // namespace sprout
