#pragma once
// The two queues that follow every login to the literacy back end, wherever it was started from.
#include <functional>
#include <string>

#include "accounts/AccountRecords.h"
#include "engine/core/Event.h"
#include "platform/StepQueue.h"

namespace sprout {
using ReadyLoginQueue = StepQueue;    // when the login scene opens
using CheckLoginQueue = StepQueue;    // after every login
using SuccessLoginQueue = StepQueue;  // once its checks are passed
}  // namespace sprout

namespace sprout::LoginRun {

struct End {
  Action complete;
  std::function<void(const std::string& message)> quit;  // a dialog that was closed leaves no message
};

// Device limit and phone number. The login is stored when they are passed.
void Check(CheckLoginData login, End end);
// Lists, dictionary and progress.
void Refresh(End end);
void AskForPushToken();

}  // namespace sprout::LoginRun
