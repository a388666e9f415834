/*
 * Logs the learner in at the sub-apps' back ends and gathers small helpers for customer service
 * and statistics. The credentials come from the partner login or the app centre's phone number, go
 * out through the account functions in AllProfiles, and the answers meet in one shared count. The
 * other helpers build an address, hand a page to the Android side or pass a report to
 * CommonAssistDal; what has to outlast a call is kept in preferences.
 */
#include "accounts/centre/CommonMergeManager.h"

#include <set>

#include "accounts/KnownLogin.h"
#include "accounts/Membership.h"
#include "accounts/SubAppProfile.h"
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
#include "ui/SwitchTo.h"

namespace sprout::CommonMergeManager {
namespace {

// Returns a function that calls `callback` once all back ends have answered. Each returned function has its
// own count, because logins from the application's start may still be running when a home screen starts new
// ones.
Action AfterAllBackEnds(Action callback) {
  // The count is shared because the Action is copied for each profile, and separate counts would
  // never reach the total. With five profiles the fifth answer runs the callback, so each login
  // must answer exactly once, also when it fails.
  return [callback = std::move(callback), taskNum = std::make_shared<size_t>(0)] {
    if (++*taskNum == AllProfiles().size() && callback) callback();
  };
}

// Logs in to the pinyin sub-app without showing any dialog.
void GetLoginUser(const std::string& phoneNum, UserDalSpell::Callback callBack) {
  AndroidHelper::SetChannelInfo();
  // Without a phone number the learner gets a guest login, so an empty string is valid input here.
  if (phoneNum.empty()) UserDalSpell().GuestLoagin({}, {}, std::move(callBack));
  else UserDalSpell().MobileLogin(phoneNum, {}, {}, {}, std::move(callBack));
}

}  // namespace

void LoginForAllApps(const std::string& mobile, Action done) {
  UserDefaultKeySpell::Has_Complete_Level_Pass.Set(0);
  UserDefaultKeySpell::LevelGold_Gold.Set(0);
  // The check is created before the request and called when the answer arrives. The membership is
  // renewed only if it still holds then, so a late answer can't overwrite the data of another
  // learner.
  GetLoginUser(mobile, [done = std::move(done),
                        stays = CommonMembership::LearnerStays()](LoginResult<UserInfoPinYin> login) {
    if (login.userInfo && stays()) MembershipPinYin.Renew(*login.userInfo);
    if (done) done();
  });
}

void StartAllUserLogin(Action callback) {
  const Action answered = AfterAllBackEnds(std::move(callback));
  const bool isPartner = HasPartnerLogin();
  // Partner data and phone numbers aren't interchangeable: the same flag must choose both the
  // credentials here and the login function in the loop below.
  const std::string known = isPartner ? UserDefaultKey::KdvLoginData.Get() : CommonMembership::Mobile();
  for (const auto& [app, profile] : AllProfiles())
    (isPartner ? profile.account.logInAsPartner : profile.account.logIn)(
        known, CommonMembership::LearnerStays(), answered);
  // These two requests aren't part of the count, so the callback may run before the settings have
  // arrived.
  CommonAssistDal::GetSetting();
  CommonAssistDal::CenterAppJumpOpen();
}

void SetApptype() {
  AppType installed = SubApps::Installed().type;
  SwitchTo(installed == AppType::Knowledge ? AppType::Chinese : installed);
}

std::string ServiceAddress(AppType app, std::string_view userId, std::string_view nickname) {
  // User id and nickname are escaped because a character such as & in a nickname would otherwise
  // start a new parameter.
  return fmt::format("{}/h5/service?user_id={}&nickname={}",
                     ApplicationUtil::SetDomainApi(SubApps::Of(app).web), EscapeUrl(userId),
                     EscapeUrl(nickname));
}

void ShowWebService() {
  // Uses the sub-app that is open now, not the one the edition is built around, so the id sent
  // belongs to the account in use.
  const AppType app = LevelSceneHelper::appType;
  LearnerProfile learner = ProfileOf(app).account.present();
  if (app == AppType::Spell) learner.nickname = Membership.Nickname();
  // An address stored in the preferences takes precedence over the built-in one.
  std::string base = UserDefaultKey::serviceUrl.Get();
  if (base.empty()) base = Setting{"addresses.service"}.Text();
  std::string address = fmt::format("{}?user_id={}&app_name={}&nickname={}", base, EscapeUrl(learner.id),
                                    ApplicationUtil::GetFromAppForApptype(), EscapeUrl(learner.nickname));
  HostDevice::TellAndroid("ShowWebService", {address});
}
void ShowWebExtension(std::string address) { HostDevice::TellAndroid("ShowWebExtension", {address}); }

bool IsPopularize() {
  // The whole channel name must match, including upper and lower case, which is why OppoOcpc
  // stands beside Oppo.
  static const std::set<std::string_view> channels{"Huawei", "Baidu", "Oppo",  "OppoOcpc",  "Vivo",
                                                   "Xiaomi", "Honor", "UcPop", "BaiduOcpc", "JlEngine"};
  return channels.contains(ReportedChannel());
}

bool RegisterSevenDay() {
  constexpr int64_t SevenDays = 7 * 24 * 60 * 60;
  int64_t now = static_cast<int64_t>(Clock::Unix());
  std::string first = UserDefaultKey::PopularizeTime.Get();
  // The limit is 604800 seconds: a difference of exactly that still gives false, 604801 gives
  // true. Because the difference is absolute, a clock set back by more than a week also counts as
  // more than seven days.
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
  // With a manufacturer's login, the phone number passed in is ignored.
  if (UserDefaultKey::IsKdvLogin.Get() == 1) CommonAssistDal::KdvLoginByCorbalint();
  else CommonAssistDal::KdvMobileLoginByOther(mobile);
}

}  // namespace sprout::CommonMergeManager
