#pragma once
// The simulated device's answers, where a phone would act.

namespace sprout {

void UseDesktopAnswers();  // those of a device file come first

}  // namespace sprout
