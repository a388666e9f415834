#pragma once
// Lets a desktop computer play the phone: answers the functions that the application calls on its device.

namespace sprout {

// Adds the answers of a desktop computer. Answers that a device file defines are kept.
void UseDesktopAnswers();

}  // namespace sprout
