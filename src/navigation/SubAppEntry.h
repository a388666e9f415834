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

  // Logs in by LoginAsKnown and stores the account in `membership`, then goes on. A refusal fails the entry.
  void LogIn(const auto& client, const auto& membership, Action then) {
    LoginAsKnown(client, mobile, [self = shared_from_this(), &membership, then](auto login) {
      if (!login.isOk || !login.userInfo) return self->Fail(login.msg);
      if (!self->IsRunning()) return;  // the parents may have logged out
      membership.SetUserInfo(*login.userInfo);
      then();
    });
  }

  // One of these three ends it; later calls do nothing. All hide the loading panel.
  void Succeed();  // new look and play clock; the app centre remembers the page; the target opens
  void Fail(std::string message);  // back to the former sub-app; an empty message becomes a general one
  void Cancel();                   // the same without a message box, where the sub-app has said it itself

  void GiveWay() { Undo(); }  // nobody is told

  // False after its end, and when the child has gone to another sub-app meanwhile.
  bool IsRunning() const;

 private:
  bool Undo();
  const AppType former;
  const EntryTarget target;
  bool hasEnded = false;
};

}  // namespace sprout
