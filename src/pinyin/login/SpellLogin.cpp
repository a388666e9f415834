#include "pinyin/login/SpellLogin.h"

#include "accounts/Membership.h"
#include "accounts/consent/PlainDialogs.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/account/SettingVerify.h"
#include "pinyin/login/SpellChannelHelper.h"
#include "pinyin/progress/ProgressService.h"
#include "platform/AndroidHelper.h"
#include "platform/PreferenceKeys.h"
#include "ui/Say.h"
#include "ui/pictures/WebMedia.h"

namespace sprout {
namespace {

constexpr const char* Entering = "正在跳转蓝果果拼音";

}  // namespace

SpellLogin::SpellLogin(std::shared_ptr<SubAppEntry> entry) : entry(std::move(entry)) {
  AndroidHelper::SetChannelInfo();
}

void SpellLogin::GuestLogin() const {
  Send(std::bind_front(&UserDalSpell::GuestLoagin, dal), LoginTypePinYin::Guest);
}

void SpellLogin::LoginByPhoneNum(const std::string& phoneNumber) const {
  Send(std::bind_front(&UserDalSpell::MobileLogin, dal, phoneNumber, std::string()), LoginTypePinYin::Mobile,
       "登录失败,请求网络错误！");
}

void SpellLogin::LoginByPartner() const {
  const Request request = [dal = dal](std::string name, std::string id_Card, UserDalSpell::Callback then) {
    dal.CorBalEntLogin(name, id_Card, UserDefaultKey::KdvLoginData.Get(), then);
  };
  Send(request, {});
}

void SpellLogin::Send(const Request& request, std::optional<LoginTypePinYin> type,
                      std::string failure) const {
  ShowLoading(Entering);
  request({}, {}, [login = *this, request, type, failure](const Answer& answer) {
    const bool isAlone = !answer.isOk && !answer.isRefused && RefusalOf(AppType::Spell).empty();
    const auto known = isAlone ? login.StoredLearner() : std::nullopt;
    if (known && login.entry->IsRunning()) return login.UpdateProgress(*known);
    if (answer.isRefused) return login.entry->Refuse(answer.msg);
    if (!answer.isOk || !login.entry->IsRunning())
      return login.entry->Fail(answer.msg.empty() ? failure : answer.msg);
    if (type) UserServicePinYin::SetLoginType(*type);
    login.LoginSuccessWithVerify(answer, request);
  });
}

// Returns the learner who was logged in last. This learner may play even if the back end can't be reached.
std::optional<UserInfoPinYin> SpellLogin::StoredLearner() const {
  if (MembershipPinYin.CurLoginUser) return MembershipPinYin.CurLoginUser;
  UserInfoPinYin learner{.UserId = AppConstSpell::UserDefault_UserId.Get(),
                         .NickName = Membership.Nickname(),
                         .Avatar = Membership.Avatar(),
                         .IsSystemAvatar = !IsWebAddress(Membership.Avatar()),
                         .UserToken = AppConstSpell::UserDefault_UserToken.Get(),
                         .IsGuestUser = entry->mobile.empty(),
                         .Mobile = entry->mobile};
  if (learner.UserId.empty() || learner.UserToken.empty()) return {};
  return learner;
}

void SpellLogin::LoginVerifyToken(std::string user_id, std::string verifyToken) const {
  if (verifyToken.empty()) verifyToken = AppConstSpell::UserDefault_UserToken.Get();
  if (user_id.empty()) user_id = AppConstSpell::UserDefault_UserId.Get();
  if (user_id.empty()) return entry->Cancel();
  ShowLoading(Entering);
  dal.VerifyToken(user_id, verifyToken, [login = *this](const Answer& answer) {
    if (answer.isOk && answer.userInfo && login.entry->IsRunning()) login.LoginSuccess(*answer.userInfo);
    else login.entry->Fail(answer.msg);
  });
}

void SpellLogin::LoginSuccessWithVerify(const Answer& answer, const Request& request) const {
  if (answer.NeedsRealName()) return verifyName(request);
  if (!MayEnter(*answer.userInfo)) return;
  if (auto& link = SpellChannelHelper::getInstance(); link.IsTest) link.Init();
  UpdateProgress(*answer.userInfo);
}

void SpellLogin::LoginSuccess(const UserInfoPinYin& userInfo) const {
  if (MayEnter(userInfo)) UpdateProgress(userInfo);
}

bool SpellLogin::MayEnter(const UserInfoPinYin& userInfo) const {
  AppConstSpell::UserDefault_RealVerify.Set(userInfo.real_verify);
  if (!userInfo.IsTooManyDevice) return true;
  entry->Refuse(TooManyDevicesMessage(userInfo.UserId));
  return false;
}

// Asks a parent for name and identity number, without which the back end gives no account. The pinyin sub-app
// doesn't open now; the child must tap it again afterwards.
void SpellLogin::verifyName(const Request& request) const {
  Object* parent =
      Scenes::ActiveName().find("MainNewScene") == std::string::npos ? nullptr : FindObject("CanvasUser");
  if (!parent) return entry->Fail("请家长先完成实名验证，再进入拼音。");
  entry->Cancel();
  auto* form = Create("Prefabs/Setting/PanelVerify", parent)->Get<SettingVerify>();
  form->setPad(AndroidHelper::IsPad());
  if (MembershipPinYin.CurLoginUser) return;
  form->checkByLogin = [request](const Identity& identity, ModelCallback<bool> verified) {
    request(identity.name, identity.number, [verified](const Answer& answer) {
      ApiBoolValueInfo reply;
      reply.Code = answer.isOk ? 0 : 1;
      reply.ErrMsg = answer.msg;
      reply.Data = answer.userInfo.has_value();
      verified(reply);
    });
  };
}

void SpellLogin::UpdateProgress(const UserInfoPinYin& userInfo) const {
  ProgressService::DestoryInstance();  // drops the loaded progress, which may belong to another learner
  MembershipPinYin.IsLogin = true;
  MembershipPinYin.CurLoginUser = userInfo;
  AppConstSpell::UserDefault_UserId.Set(userInfo.UserId);
  AppConstSpell::UserDefault_UserToken.Set(userInfo.UserToken);
  AppConstSpell::UserDefault_FirstLoginInDay.Set(1);  // makes the pinyin home screen greet the child
  ShowLoading("同步学习进度信息");
  ProgressService::SyncWithCloud([entry = entry, userId = userInfo.UserId](bool) {
    if (!entry->IsRunning()) return;
    auto& pinyin = SpellMergeManager::getInstance();
    pinyin.GetUserExtraInfo(static_cast<int>(ProgressService::getInstance().GetList().size()), userId);
    entry->Succeed();
    pinyin.SetPlaySpell("1");
  });
}

}  // namespace sprout
