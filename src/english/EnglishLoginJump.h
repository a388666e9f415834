#pragma once
// Opens the English sub-app: logs the learner in at the English back end, and merges the progress stored
// there with the progress on this device.
#include <functional>
#include <memory>
#include <string>

namespace sprout {

class SubAppEntry;

namespace EnglishLoginJump {
void onEnglichLoginJump(std::shared_ptr<SubAppEntry> entry);
// Fetches the learner's progress from the back end after a login and merges it with the progress on this
// device. Also sets the default play-time limit at the first login. The caller must show and hide the loading
// box.
void UpdateProgress(std::function<void(bool isOk, std::string message)> done);
}  // namespace EnglishLoginJump

}  // namespace sprout
