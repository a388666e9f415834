#include "accounts/centre/CommonMergeManager.h"

#include <set>

#include "accounts/Membership.h"
#include "accounts/UserDalSpell.h"
#include "accounts/centre/CommonAssistDal.h"
#include "engine/core/Clock.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Digest.h"
#include "platform/AndroidHelper.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "platform/PreferenceKeys.h"
#include "platform/SubAppBehaviour.h"
#include "ui/SwitchTo.h"

namespace sprout::CommonMergeManager {
namespace {

// Each run counts its own answers: a home may open while the start's logins are still on their way.
Action AfterAllBackEnds(Action callback) {
  constexpr int BackEnds = 5;
  return [callback = std::move(callback), taskNum = std::make_shared<int>(0)] {
    if (++*taskNum == BackEnds && callback) callback();
  };
}

// Writes the login state of a back end that accepted the account.
template <class Info>
LoginCallback<Info> Keep(const auto& membership, const Action& answered) {
  return [&membership, answered, stays = CommonMembership::LearnerStays()](LoginResult<Info> login) {
    if (login.userInfo && stays()) membership.SetUserInfo(*login.userInfo);
    answered();
  };
}

UserDalSpell::Callback KeepPinyin(Action done) {
  return
      [done = std::move(done), stays = CommonMembership::LearnerStays()](LoginResult<UserInfoPinYin> login) {
        if (login.userInfo && stays()) MembershipPinYin.CurLoginUser = login.userInfo;
        if (done) done();
      };
}

void LoginWithPartnerData(const Action& answered) {
  BehaviourOf(AppType::Spell).PrepareForPartner();
  std::string data = UserDefaultKey::KdvLoginData.Get();
  UserDalSpell().CorBalEntLogin({}, {}, data, KeepPinyin(answered));
  answered();  // literacy was logged in by that account already
  MathUserDal().CorBalEntLogin(data, Keep<UserInfo>(MathMembership, answered));
  EnglishUserDal().CorBalEntLogin(data, Keep<UserInfo>(EnglishMembership, answered));
  KnowledgeUserDal().CorBalEntLogin(data, Keep<KnowledgeUserInfo>(KnowledgeMembership, answered));
}

void LoginWithMobile(const std::string& mobile, const Action& answered) {
  auto login = [&](auto dal, auto answer) {
    if (mobile.empty()) dal.GuestLogin(std::move(answer));
    else dal.MobileLoginByOther(mobile, std::move(answer));
  };
  LoginForAllApps(mobile, answered);
  login(UserDal(), Keep<UserInfo>(Membership, answered));
  login(MathUserDal(), Keep<UserInfo>(MathMembership, answered));
  login(EnglishUserDal(), Keep<UserInfo>(EnglishMembership, answered));
  login(KnowledgeUserDal(), Keep<KnowledgeUserInfo>(KnowledgeMembership, answered));
}

// Pinyin's login without anything to see.
void GetLoginUser(const std::string& phoneNum, UserDalSpell::Callback callBack) {
  AndroidHelper::SetChannelInfo();
  if (phoneNum.empty()) UserDalSpell().GuestLoagin({}, {}, std::move(callBack));
  else UserDalSpell().MobileLogin(phoneNum, {}, {}, {}, std::move(callBack));
}

struct Person {
  std::string id, nickname;
};
Person PresentPerson() {
  auto of = [](const auto& state) { return Person{std::to_string(state.UserId()), state.Nickname()}; };
  switch (LevelSceneHelper::appType) {
    case AppType::Spell:
      return {MembershipPinYin.UserId(), Membership.Nickname()};
    case AppType::English:
      return of(EnglishMembership);
    case AppType::Math:
      return of(MathMembership);
    case AppType::Knowledge:
      return of(KnowledgeMembership);
    default:
      return of(Membership);
  }
}

}  // namespace

void LoginForAllApps(const std::string& mobile, Action done) {
  UserDefaultKeySpell::Has_Complete_Level_Pass.Set(0);
  UserDefaultKeySpell::LevelGold_Gold.Set(0);
  GetLoginUser(mobile, KeepPinyin(std::move(done)));
}

void StartAllUserLogin(Action callback) {
  const Action answered = AfterAllBackEnds(std::move(callback));
  if (ApplicationUtil::IsKdvChannel() && UserDefaultKey::IsKdvLogin.Get() == 1)
    LoginWithPartnerData(answered);
  else LoginWithMobile(CommonMembership::Mobile(), answered);
  CommonAssistDal::GetSetting();
  CommonAssistDal::CenterAppJumpOpen();
}

void SetApptype() {
  AppType installed = SubApps::Installed().type;
  SwitchTo(installed == AppType::Knowledge ? AppType::Chinese : installed);
}

std::string ServiceAddress(AppType app, std::string_view userId, std::string_view nickname) {
  return fmt::format("{}/h5/service?user_id={}&nickname={}",
                     ApplicationUtil::SetDomainApi(SubApps::Of(app).web), EscapeUrl(userId),
                     EscapeUrl(nickname));
}

void ShowWebService() {
  Person person = PresentPerson();
  std::string base = UserDefaultKey::serviceUrl.Get();
  if (base.empty()) base = Setting{"addresses.service"}.Text();
  std::string address = fmt::format("{}?user_id={}&app_name={}&nickname={}", base, EscapeUrl(person.id),
                                    ApplicationUtil::GetFromAppForApptype(), EscapeUrl(person.nickname));
  HostDevice::TellAndroid("ShowWebService", {address});
}
void ShowWebExtension(std::string address) { HostDevice::TellAndroid("ShowWebExtension", {address}); }

bool IsPopularize() {
  static const std::set<std::string_view> channels{"Huawei", "Baidu", "Oppo",  "OppoOcpc",  "Vivo",
                                                   "Xiaomi", "Honor", "UcPop", "BaiduOcpc", "JlEngine"};
  return channels.contains(ReportedChannel());
}

bool RegisterSevenDay() {
  constexpr int64_t SevenDays = 7 * 24 * 60 * 60;
  int64_t now = static_cast<int64_t>(Clock::Unix());
  std::string first = UserDefaultKey::PopularizeTime.Get();
  if (!first.empty()) return std::abs(now - DataConverter::ToInt64(first, now)) > SevenDays;
  UserDefaultKey::PopularizeTime.Set(std::to_string(now));
  return false;
}

void CenterAppStartChinese() { CommonAssistDal::CurseClick(ApplicationUtil::AppChinese); }
void CenterAppStartSpell() { CommonAssistDal::CurseClick(ApplicationUtil::AppSpell); }
void CenterAppStartMath() { CommonAssistDal::CurseClick(ApplicationUtil::AppMath); }
void CenterAppStartEnglish() { CommonAssistDal::CurseClick(ApplicationUtil::AppEnglish); }
void CenterAppStartKnow() { CommonAssistDal::CurseClick(ApplicationUtil::AppKnow); }

void SongAppLogin(const std::string& mobile) {
  if (UserDefaultKey::IsKdvLogin.Get() == 1) CommonAssistDal::KdvLoginByCorbalint();
  else CommonAssistDal::KdvMobileLoginByOther(mobile);
}

}  // namespace sprout::CommonMergeManager
