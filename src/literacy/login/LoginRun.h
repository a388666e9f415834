#pragma once
// The steps that the application goes through before and after each login to the literacy back end.
#include <functional>
#include <string>

#include "accounts/AccountRecords.h"
#include "engine/core/Event.h"
#include "platform/StepQueue.h"

namespace sprout {
using ReadyLoginQueue = StepQueue;  // the steps that run when the login screen opens
using CheckLoginQueue = StepQueue;  // the steps that check the account after each login
// The steps that update the learner's data when all checks have succeeded.
using SuccessLoginQueue = StepQueue;
}  // namespace sprout

namespace sprout::LoginRun {

struct End {
  Action complete;
  // Called if a step has failed; `message` is empty if the user has closed a dialog.
  std::function<void(const std::string& message)> quit;
};

// Checks the number of devices, the phone number and the parent's real name. Saves the login if all of these
// are fine.
void Check(CheckLoginData login, End end);
// Updates the lists, the dictionary and the learner's progress after a login.
void Refresh(End end);
void AskForPushToken();

}  // namespace sprout::LoginRun
