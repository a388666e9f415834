#pragma once
// Opens the knowledge courses. Logs in with the app centre's account, then loads how many courses the learner
// has finished.
#include <functional>
#include <memory>

#include "accounts/AccountRecords.h"
#include "platform/Singleton.h"

namespace sprout {

class SubAppEntry;

class KonwledgeManager : public Singleton<KonwledgeManager> {
 public:
  using Callback = std::function<void(bool ok, const KnowledgeUserInfo& user)>;

  // Logs in to the knowledge courses, and calls `callBack` with the result. If `isSetting` is true, this is
  // for the parents' pages, and the courses don't open.
  void OnKnowLogin(Callback callBack = {}, bool isSetting = false);
  void Enter(std::shared_ptr<SubAppEntry> entry);  // opens the knowledge courses; called by EnterSubApp
  // True after a successful login, while the home screen of the courses is opening.
  bool isOpeningHome = false;

 private:
  // Logs in and opens the courses; if `entry` is null, only logs in.
  void LogIn(std::shared_ptr<SubAppEntry> entry);
  Task RequestReport(std::shared_ptr<SubAppEntry> entry);
  Callback actionCallBack;
};

}  // namespace sprout
