#pragma once
// Enters the English sub-app: logs the learner in at its back end and merges the progress on both sides.
#include <functional>
#include <memory>
#include <string>

namespace sprout {

class SubAppEntry;

namespace EnglishLoginJump {
void onEnglichLoginJump(std::shared_ptr<SubAppEntry> entry);
// Merges the back end's progress of the learner who has just logged in, and sets the defaults of a first
// login. The caller shows and hides the loading box.
void UpdateProgress(std::function<void(bool isOk, std::string message)> done);
}  // namespace EnglishLoginJump

}  // namespace sprout
