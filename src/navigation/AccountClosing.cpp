#include "navigation/AccountClosing.h"

#include "accounts/ExpiredLogin.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "net/ApiClient.h"
#include "platform/PreferenceKeys.h"
#include "platform/SubApp.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {
namespace {

constexpr char Question[] =
    "注销后，服务器会删除孩子的资料、手机号、地址、金币和五门课程的学习进度，不能恢复。\n确定注销账号吗？";

void Close(const LearnerLogin& learner, AppType app) {
  ShowLoading("正在注销...");
  const std::string url = SubApps::Of(app).host + "v1/user/close?user_id=" + learner.id;
  ClientOf(app).PostAPI(url, {}, [](const ApiReply& reply) {
    // The code that the server sends if the account is already closed; this happens if the reply to an
    // earlier attempt was lost.
    constexpr int Unknown = 401;
    HideLoading();
    const Envelope envelope = OpenReply(reply);
    if (!envelope && envelope.Code != Unknown) return ShowMsg(envelope.ErrMsg);
    // Forgets the phone number; otherwise the login screen would offer the closed account.
    UserDefaultKey::MobileLoginAgain.Set("");
    ApplicationUtil::LoginOutAll();
    ShowMsg("账号已注销，服务器上的资料和学习进度都已删除。");
  });
}

}  // namespace

void FollowServiceLink(const std::string& link) {
  if (link != "app:close-account") return;
  // The account is the same in all sub-apps, and closing it in one closes it in all. If no learner is logged
  // in to the current sub-app, which is usual for the pinyin sub-app, the login of the literacy sub-app is
  // used to close it.
  const bool isKnown = LearnerOf(LevelSceneHelper::appType).loggedIn;
  const AppType app = isKnown ? LevelSceneHelper::appType : AppType::Chinese;
  const LearnerLogin learner = LearnerOf(app);
  if (!learner.loggedIn) return ShowMsg("请先登录要注销的账号。");
  PackageSceneHelper::AskParents([learner, app] {
    GameManager::Instance().ShowConfirmBox(
        Question, [learner, app] { Close(learner, app); }, {}, TextAnchor::MiddleCenter, "注销", "取消",
        "注销账号");
  });
}

}  // namespace sprout
