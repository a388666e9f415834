#pragma once
// Opens a sub-app and logs the learner in there. All screens do this with EnterSubApp:
//
//   EnterSubApp(AppType::Math);
//   EnterSubApp(AppType::Math, {.openPage = [] { Scenes::Load("MathExamListScene"); }, .failed = GoToLogin});
//
// EnterSubApp creates a SubAppEntry and passes it to SubAppBehaviour::Enter of the sub-app. That function
// logs in, loads the learner's data and reports the result to the SubAppEntry:
//
//   entry->LogIn(MathUserDal(), MathMembership, [entry] {
//     FetchProgress([entry](bool isOk, std::string message) { isOk ? entry->Succeed() : entry->Fail(message);
//     });
//   });
//
// During this time, SubApps::Current() is already the new sub-app. The user interface and the play clock of
// the former sub-app stay until Succeed is called.
#include <functional>
#include <memory>
#include <string>

#include "accounts/KnownLogin.h"
#include "accounts/consent/PlainDialogs.h"
#include "engine/core/Event.h"
#include "platform/SubApp.h"

namespace sprout {

struct EntryTarget {
  Action openPage;  // if set, this is called instead of opening the sub-app's home screen
  // If set, this is called when the sub-app could not be opened. Otherwise a message box is shown.
  std::function<void(const std::string& message)> failed;
};

// Starts to open a sub-app and returns immediately. A loading box is shown, but the child can still touch
// other things. If another sub-app is chosen in the meantime, only that one is opened.
void EnterSubApp(AppType app, EntryTarget target = {});
void StopEntering();           // stops opening a sub-app, because the child has chosen something else
void OpenHomeOf(AppType app);  // opens the home screen of a sub-app in which the learner is already logged in
// Leaves a sub-app's home screen for the app centre and stops the play clock.
void LeaveForCentre(AppType app);

class SubAppEntry : public std::enable_shared_from_this<SubAppEntry> {
 public:
  SubAppEntry(AppType app, EntryTarget target);
  ~SubAppEntry();  // if neither success nor failure was reported, opening the sub-app is cancelled

  const SubApp& app;
  const std::string mobile;  // the phone number of the learner's account in the app centre; empty for a guest
  // True if the server can't be reached; the sub-app then works with the data stored on the device.
  bool isOffline = false;

  // Logs in with the phone number of the app centre's account. The learner's data is stored in `membership`,
  // then `then` runs. If the server can't be reached, the stored data is used and `isOffline` becomes true.
  void LogIn(const auto& client, const auto& membership, Action then) {
    LoginAsKnown(client, mobile, [self = shared_from_this(), &membership, then](auto login) {
      if (!self->MayEnter(login) || !self->IsRunning())
        return;  // if the parents have logged out in the meantime, the login is ignored
      self->isOffline = !login.userInfo;
      if (login.userInfo) membership.SetUserInfo(*login.userInfo);
      then();
    });
  }
  // Returns true if the sub-app can be opened after this login. Otherwise the user sees a message that
  // explains the reason.
  template <class Info>
  bool MayEnter(const LoginResult<Info>& login) {
    const bool hasPlace = login.isOk && login.userInfo && !login.userInfo->IsTooManyDevice;
    if (hasPlace || (PlaysWithoutServer(login, app.type) && WasEnteredBefore())) return true;
    if (login.userInfo) Refuse(TooManyDevicesMessage(fmt::format("{}", login.userInfo->UserId)));
    else if (login.isRefused) Refuse(login.msg);
    else Fail(login.msg);
    return false;
  }

  // Succeed, Fail, Refuse and Cancel report the result and hide the loading box. Only the first call counts.
  void Succeed();  // opens the sub-app: its user interface and play clock replace those of the former one
  // Returns to the former sub-app and shows the message. If the message is empty, a general one is shown.
  void Fail(std::string message);
  void Refuse(std::string message);  // like Fail, but also opens the login form
  // Returns to the former sub-app without a message; for sub-apps that have already shown one themselves.
  void Cancel();

  // Returns to the former sub-app without a message, and doesn't call `failed` either.
  void GiveWay() { End(); }

  // True until the result is reported or the child opens another sub-app.
  bool IsRunning() const;

 private:
  // True if this sub-app was opened on this device before, so that its lists are already stored.
  bool WasEnteredBefore() const;
  bool End();
  const AppType former;
  const EntryTarget target;
  bool hasEnded = false;
};

}  // namespace sprout
