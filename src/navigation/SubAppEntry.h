#pragma once
// Enters a sub-app. All screens do this with EnterSubApp:
//
//   EnterSubApp(AppType::Math);
//   EnterSubApp(AppType::Math, {.openPage = [] { Scenes::Load("MathExamListScene"); }, .failed = GoToLogin});
//
// It calls the sub-app's SubAppBehaviour::Enter, which logs in and then ends the entry:
//
//   entry->LogIn(MathUserDal(), MathMembership, [entry] {
//     FetchProgress([entry](bool isOk, std::string message) { isOk ? entry->Succeed() : entry->Fail(message);
//     });
//   });
//
// Meanwhile the new sub-app is already the current one, but the look and the play clock of the former one
// stay until the entry succeeds.
#include <functional>
#include <memory>
#include <string>

#include "accounts/KnownLogin.h"
#include "accounts/consent/PlainDialogs.h"
#include "engine/core/Event.h"
#include "platform/SubApp.h"

namespace sprout {

struct EntryTarget {
  Action openPage;  // replaces opening the sub-app's home screen
  // Called after a failed entry, instead of showing a message box.
  std::function<void(const std::string& message)> failed;
};

// Starts entering a sub-app and returns immediately. A loading panel is shown, but the child can still touch
// other things. A later call for another sub-app replaces this one.
void EnterSubApp(AppType app, EntryTarget target = {});
void StopEntering();               // cancels a running entry, because the child has opened something else
void OpenHomeOf(AppType app);      // opens the home of the sub-app that is already in use; doesn't log in
void LeaveForCentre(AppType app);  // goes from a sub-app's home to the app centre and stops the play clock

class SubAppEntry : public std::enable_shared_from_this<SubAppEntry> {
 public:
  SubAppEntry(AppType app, EntryTarget target);
  ~SubAppEntry();  // cancels the entry if it hasn't ended

  const SubApp& app;
  const std::string mobile;  // phone number of the app centre's account; empty for a guest
  bool isAlone = false;      // true if the server can't be reached; then only stored data is available

  // Logs in with LoginAsKnown, stores the account in `membership` and runs `then`. If the server can't be
  // reached, continues with the stored account and sets isAlone.
  void LogIn(const auto& client, const auto& membership, Action then) {
    LoginAsKnown(client, mobile, [self = shared_from_this(), &membership, then](auto login) {
      if (!self->MayEnter(login, membership) || !self->IsRunning())
        return;  // the parents can have logged out meanwhile
      self->isAlone = !login.userInfo;
      if (login.userInfo) membership.SetUserInfo(*login.userInfo);
      then();
    });
  }
  // Whether the learner can enter after this login. If not, ends the entry with the right message.
  template <class Info>
  bool MayEnter(const LoginResult<Info>& login, const auto& membership) {
    const bool hasPlace = login.isOk && login.userInfo && !login.userInfo->IsTooManyDevice;
    if (hasPlace || (PlaysWithoutServer(login, membership) && WasEnteredBefore())) return true;
    if (login.userInfo) Refuse(TooManyDevicesMessage(fmt::format("{}", login.userInfo->UserId)));
    else if (login.isRefused) Refuse(login.msg);
    else Fail(login.msg);
    return false;
  }

  // Each of these four ends the entry and hides the loading panel. Later calls do nothing.
  void Succeed();  // switches look and play clock, remembers the page in the app centre, and opens the target
  // returns to the former sub-app; an empty message is replaced by a general one
  void Fail(std::string message);
  void Refuse(std::string message);  // like Fail, but opens the login form below the message
  void Cancel();  // like Fail, without a message box, for sub-apps that have shown their own

  void GiveWay() { Undo(); }  // like Cancel, without calling `failed`

  // False after the end, or if the child has gone to another sub-app meanwhile.
  bool IsRunning() const;

 private:
  bool WasEnteredBefore() const;  // if true, the sub-app's lists are already stored on this device
  bool Undo();
  const AppType former;
  const EntryTarget target;
  bool hasEnded = false;
};

}  // namespace sprout
