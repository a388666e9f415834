#pragma once
// Simulates the phone on a desktop computer: implements the functions that the application calls on its
// device.

namespace sprout {

// Registers the functions of the simulated phone. Functions whose results are set in the simulated device's
// file keep those results.
void UseDesktopAnswers();

}  // namespace sprout
