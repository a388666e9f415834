#pragma once
// Enters the knowledge courses: logs in with the app centre's account, then loads how many courses the
// learner has finished.
#include <functional>
#include <memory>

#include "accounts/AccountRecords.h"
#include "platform/Singleton.h"

namespace sprout {

class SubAppEntry;

class KonwledgeManager : public Singleton<KonwledgeManager> {
 public:
  using Callback = std::function<void(bool ok, const KnowledgeUserInfo& user)>;

  // Logs in, and calls `callBack` with the result. With `isSetting`, only renews the login for the parents'
  // pages.
  void OnKnowLogin(Callback callBack = {}, bool isSetting = false);
  void Enter(std::shared_ptr<SubAppEntry> entry);  // enters the knowledge courses; called by EnterSubApp
  bool isOpeningHome = false;  // the login has succeeded, and the home of the courses is opening

 private:
  void LogIn(std::shared_ptr<SubAppEntry> entry);  // if `entry` is null, only logs in
  Task RequestReport(std::shared_ptr<SubAppEntry> entry);
  Callback actionCallBack;
};

}  // namespace sprout
