#pragma once
// The one way into a sub-app. Whoever opens one calls EnterSubApp:
//
//   EnterSubApp(AppType::Math);
//   EnterSubApp(AppType::Math, {.openPage = [] { Scenes::Load("MathExamListScene"); }, .failed = GoToLogin});
//
// The sub-app's SubAppBehaviour::Enter gets the entry, and ends it when its server has answered:
//
//   entry->LogIn(MathUserDal(), MathMembership, [entry] {
//     FetchProgress([entry](bool isOk, std::string message) { isOk ? entry->Succeed() : entry->Fail(message);
//     });
//   });
//
// Meanwhile the sub-app is the one in use, but the look and the play clock are still the former one's. They
// change only on success.
#include <functional>
#include <memory>
#include <string>

#include "accounts/KnownLogin.h"
#include "accounts/consent/PlainDialogs.h"
#include "engine/core/Event.h"
#include "platform/SubApp.h"

namespace sprout {

struct EntryTarget {
  Action openPage;                                         // in place of the sub-app's home
  std::function<void(const std::string& message)> failed;  // in place of the message box
};

// Returns at once, with a panel that lets the child touch something else. Another sub-app takes the place of
// the one that is being entered.
void EnterSubApp(AppType app, EntryTarget target = {});
void StopEntering();               // for whatever else the child opens meanwhile
void OpenHomeOf(AppType app);      // of the sub-app in use, without a login
void LeaveForCentre(AppType app);  // from its home; the play clock stops

class SubAppEntry : public std::enable_shared_from_this<SubAppEntry> {
 public:
  SubAppEntry(AppType app, EntryTarget target);
  ~SubAppEntry();  // one that is dropped before its end is undone

  const SubApp& app;
  const std::string mobile;  // of the app centre's account; empty for a guest
  bool isAlone = false;      // without the server; what the device has must do

  // Logs in by LoginAsKnown and stores the account in `membership`, then goes on. When the server cannot be
  // reached, the stored account goes on alone.
  void LogIn(const auto& client, const auto& membership, Action then) {
    LoginAsKnown(client, mobile, [self = shared_from_this(), &membership, then](auto login) {
      if (!self->MayEnter(login, membership) || !self->IsRunning())
        return;  // the parents may have logged out
      self->isAlone = !login.userInfo;
      if (login.userInfo) membership.SetUserInfo(*login.userInfo);
      then();
    });
  }
  // Whether a login leads into the sub-app; else it ends the entry, says why, and offers the way on.
  template <class Info>
  bool MayEnter(const LoginResult<Info>& login, const auto& membership) {
    const bool hasPlace = login.isOk && login.userInfo && !login.userInfo->IsTooManyDevice;
    if (hasPlace || (PlaysWithoutServer(login, membership) && WasEnteredBefore())) return true;
    if (login.userInfo) Refuse(TooManyDevicesMessage(fmt::format("{}", login.userInfo->UserId)));
    else if (login.isRefused) Refuse(login.msg);
    else Fail(login.msg);
    return false;
  }

  // One of these four ends it; later calls do nothing. All hide the loading panel.
  void Succeed();  // new look and play clock; the app centre remembers the page; the target opens
  void Fail(std::string message);    // back to the former sub-app; an empty message becomes a general one
  void Refuse(std::string message);  // the same, above the form in which parents can log in anew
  void Cancel();                     // the same without a message box, where the sub-app has said it itself

  void GiveWay() { Undo(); }  // nobody is told

  // False after its end, and when the child has gone to another sub-app meanwhile.
  bool IsRunning() const;

 private:
  bool WasEnteredBefore() const;  // so that its lists are here
  bool Undo();
  const AppType former;
  const EntryTarget target;
  bool hasEnded = false;
};

}  // namespace sprout
