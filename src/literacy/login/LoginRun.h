#pragma once
// The queues of steps that run before and after each login to the literacy back end.
#include <functional>
#include <string>

#include "accounts/AccountRecords.h"
#include "engine/core/Event.h"
#include "platform/StepQueue.h"

namespace sprout {
using ReadyLoginQueue = StepQueue;    // runs when the login scene opens
using CheckLoginQueue = StepQueue;    // the checks after every login
using SuccessLoginQueue = StepQueue;  // the updates after these checks are passed
}  // namespace sprout

namespace sprout::LoginRun {

struct End {
  Action complete;
  std::function<void(const std::string& message)> quit;  // `message` is empty if the user has closed a dialog
};

// Checks the device limit, the phone number and the real name. Saves the login if all are passed.
void Check(CheckLoginData login, End end);
// Updates the lists, the dictionary and the progress.
void Refresh(End end);
void AskForPushToken();

}  // namespace sprout::LoginRun
