/*
 * Logs the learner in to the knowledge courses and, if an entry is given, goes on to load the
 * report before the entry succeeds. Both public ways in end in LogIn, where a null entry means
 * that nothing opens afterwards.
 */
#include "knowledge/KonwledgeManager.h"

#include "accounts/AccountClient.h"
#include "accounts/Membership.h"
#include "knowledge/api/RequestBase.h"
#include "knowledge/api/StageOutbox.h"
#include "navigation/SubAppEntry.h"
#include "platform/PreferenceKeys.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "ui/Say.h"

namespace sprout {

using namespace PicbookV2;

// The callback must be stored first, because both branches lead to LogIn, which takes it from
// there.
void KonwledgeManager::OnKnowLogin(Callback callBack, bool isSetting) {
  actionCallBack = std::move(callBack);
  if (isSetting) LogIn(nullptr);
  else EnterSubApp(AppType::Knowledge);
}

void KonwledgeManager::Enter(std::shared_ptr<SubAppEntry> entry) { LogIn(std::move(entry)); }

void KonwledgeManager::LogIn(std::shared_ptr<SubAppEntry> entry) {
  ShowLoading("正在加载...");
  // The exchange empties actionCallBack, so a later login doesn't call this callback again.
  auto answer = [this, entry, stays = CommonMembership::LearnerStays(),
                 callBack = std::exchange(actionCallBack, {})](LoginResult<KnowledgeUserInfo> login) {
    const bool isOk = login.isOk && login.userInfo;
    // The reply may arrive late, so `stays`, which was obtained before the request, is asked again
    // here before the account is renewed.
    if (isOk && stays()) KnowledgeMembership.Renew(*login.userInfo);
    if (!entry) HideLoading();
    // If the server can't be reached, the sub-app doesn't open, because there are no courses to show.
    else if (!login.isOk && !login.isRefused) entry->Fail(login.msg);
    else if (entry->MayEnter(login)) StartGlobalTask(RequestReport(entry));
    if (!entry && !isOk) ShowMsg(login.msg.empty() ? "网络异常，请重试！" : login.msg);
    if (callBack) callBack(isOk, login.userInfo.value_or(KnowledgeUserInfo()));
  };
  LoginAsKnown(KnowledgeUserDal(), entry ? entry->mobile : CommonMembership::Mobile(), answer);
}

Task KonwledgeManager::RequestReport(std::shared_ptr<SubAppEntry> entry) {
  // Sends waiting stages first, so that the server's count can include them.
  co_await StageOutbox::Flush();
  const ApiReply reply =
      co_await RequestBase::Get(RequestBase::report_uri + std::to_string(KnowledgeMembership.UserId()));
  if (!reply.ok) co_return entry->Fail(ConnectionLost);
  const int done_course = ReportModel::Read(reply.text).data.done_course;
  UserDefaultKey::IsKnowDataVideo.Set(done_course);
  LogInfo("RequestReport done_course =={}", done_course);
  SetFirstTimeLimit(AppType::Knowledge);
  // Knowledge::OpenHome reads this flag, so it must be set before Succeed() and reset after it.
  isOpeningHome = true;
  entry->Succeed();
  isOpeningHome = false;
}

}  // namespace sprout
