#pragma once
// What a desktop does where a phone would act: the answers of the simulated device.

namespace sprout {

void UseDesktopAnswers();  // those of a device file come first

}  // namespace sprout
