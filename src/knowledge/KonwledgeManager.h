#pragma once
// The way into the knowledge courses: logs in with what the app centre knows, then fetches how many courses
// are done.
#include <functional>
#include <memory>

#include "accounts/AccountRecords.h"
#include "platform/Singleton.h"

namespace sprout {

class SubAppEntry;

class KonwledgeManager : public Singleton<KonwledgeManager> {
 public:
  using Callback = std::function<void(bool ok, const KnowledgeUserInfo& user)>;

  // With `isSetting` it only refreshes the login, for the parents' pages. `callBack` hears of the login.
  void OnKnowLogin(Callback callBack = {}, bool isSetting = false);
  void Enter(std::shared_ptr<SubAppEntry> entry);  // for EnterSubApp
  bool isOpeningHome = false;                      // at the end of an entry

 private:
  void LogIn(std::shared_ptr<SubAppEntry> entry);  // without one, that is all
  Task RequestReport(std::shared_ptr<SubAppEntry> entry);
  Callback actionCallBack;
};

}  // namespace sprout
