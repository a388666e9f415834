#pragma once
// The way into English: logs the learner in at its back end and brings both sides' progress together.
#include <functional>
#include <memory>
#include <string>

namespace sprout {

class SubAppEntry;

namespace EnglishLoginJump {
void onEnglichLoginJump(std::shared_ptr<SubAppEntry> entry);
// Fetches and merges the progress of the learner who has just logged in, and sets what a first login sets.
// The caller shows and hides the loading panel.
void UpdateProgress(std::function<void(bool isOk, std::string message)> done);
}  // namespace EnglishLoginJump

}  // namespace sprout
