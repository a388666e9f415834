#include "accounts/centre/CommonAssistDal.h"

#include "accounts/AccountProfile.h"
#include "accounts/Membership.h"
#include "engine/core/Clock.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Digest.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"

namespace sprout::CommonAssistDal {
namespace {

using Told = std::function<void(bool)>;

// Says in which preference a field of the reply with the settings is stored.
struct SettingRow {
  const char* member;
  PreferenceName key;
  bool isText;
  constexpr SettingRow(const char* member, PreferenceKey<std::string> key)
      : member(member), key(key), isText(true) {}
  constexpr SettingRow(const char* member, PreferenceKey<int> key)
      : member(member), key(key), isText(false) {}
};
constexpr SettingRow SettingRows[] = {
    {"new_ad_enable2", UserDefaultKey::newAdEnable},
    {"new_ad_mobile_image2", UserDefaultKey::newAdMobileImage},
    {"new_ad_pad_image2", UserDefaultKey::newAdPadImage},
    {"new_ad_link2", UserDefaultKey::newAdLink},
    {"service_url", UserDefaultKey::serviceUrl},
    {"v3_ad_enable", UserDefaultKey::v3AdEnable},
    {"v3_ad_link", UserDefaultKey::v3AdLink},
    {"v3_ad_mobile_image", UserDefaultKey::v3AdMobileImage},
    {"v3_ad_pad_image", UserDefaultKey::v3AdPadImage},
    {"mobile_position", UserDefaultKey::mobilePosition},
    {"pad_position", UserDefaultKey::padPosition},
    {"ad_align", UserDefaultKey::adAlign},
    {"ad_mobile_btn_image", UserDefaultKey::adMobileBtnImage},
    {"ad_mobile_btn_size", UserDefaultKey::adMobileBtnSize},
    {"ad_pad_btn_image", UserDefaultKey::adPadBtnImage},
    {"ad_pad_btn_size", UserDefaultKey::adPadBtnSize},
    {"enable_activity_entry", UserDefaultKey::enableActivityEntry},
    {"activity_mobile_image", UserDefaultKey::activityMobileImage},
    {"activity_pad_image", UserDefaultKey::activityPadImage},
    {"activity_h5_url", UserDefaultKey::activityUrl},
    {"activity_appid", UserDefaultKey::activityAppid},
    {"activity_page", UserDefaultKey::activityPage},
    {"kdv_h5_url", UserDefaultKey::kdvHtmlUrl},
    {"kdv_btn_status", UserDefaultKey::kdvBtnStatus},
    {"kdv_ver", UserDefaultKey::kdvVer},
    {"kdv_update_message", UserDefaultKey::kdvUpdateMessage},
    {"kdv_update_status", UserDefaultKey::kdvUpdateStatus},
    {"enable_new_activity_entry", UserDefaultKey::enableNewActivityEntry},
    {"enable_stats_trace", UserDefaultKey::EnableStatsTrace},
    {"show_free_btn", UserDefaultKey::ShowFreeBtn},
    {"guide_video_mobile", UserDefaultKey::guideVideoMobile},
    {"guide_video_pad", UserDefaultKey::guideVideoPad},
};
// The preferences for the introductory film of each sub-app. In the reply, these fields are inside the object
// "bootstrap_video".
constexpr SettingRow FilmRows[] = {
    {"shizi", UserDefaultKey::BootstrapVideoShizi},   {"pinyin", UserDefaultKey::BootstrapVideoPinyin},
    {"shuxue", UserDefaultKey::BootstrapVideoZozid},  {"english", UserDefaultKey::BootstrapVideoAbc},
    {"zhishi", UserDefaultKey::BootstrapVideoZhishi},
};

void Read(std::span<const SettingRow> rows, const Value& data, Record& values) {
  for (const SettingRow& row : rows)
    if (row.isText) values[row.key.name] = JsonDataConverter::GetString(data, row.member);
    else values[row.key.name] = JsonDataConverter::GetInt(data, row.member);
}

void Ask(std::string path, ApiCallback callback = {}) {
  CenterkService().CallAPI(AppConst::CommonHost + path, std::move(callback));
}
int ErrCode(const ApiReply& reply) { return JsonDataConverter::GetInt(reply.Json(), "err_code", -1); }
ApiCallback WhetherAccepted(Told callback) {
  return [callback = std::move(callback)](ApiReply reply) {
    if (callback) callback(ErrCode(reply) == 0);
  };
}

std::string Today() {  // the month and the day, such as "7-3" for the 3rd of July
  std::tm date = Clock::Today();
  return fmt::format("{}-{}", date.tm_mon + 1, date.tm_mday);
}
// Sends a report that is due once a day. It counts as sent only if the server has accepted it; otherwise the
// next call sends it again.
void CountToday(PreferenceKey<std::string> key, std::string stamp, std::string path, Told callback) {
  if (key.Get() == stamp) return;
  Ask(std::move(path), [=](ApiReply reply) {
    if (ErrCode(reply) == 0 && !key.name.empty()) key.Set(stamp);
    if (callback) callback(true);
  });
}

PreferenceKey<std::string> DayKey(std::string_view fromApp) {
  static const std::map<std::string_view, PreferenceKey<std::string>> keys{
      {ApplicationUtil::AppChinese, UserDefaultKey::TodayCenterAppStartChinese},
      {ApplicationUtil::AppSpell, UserDefaultKey::TodayCenterAppStartSpell},
      {ApplicationUtil::AppEnglish, UserDefaultKey::TodayCenterAppStartEnglish},
      {ApplicationUtil::AppMath, UserDefaultKey::TodayCenterAppStartMath},
      {ApplicationUtil::AppKnow, UserDefaultKey::TodayCenterAppStartKnow}};
  auto found = keys.find(fromApp);
  return found == keys.end() ? PreferenceKey<std::string>{} : found->second;
}

}  // namespace

void GetSetting(Action callback) {
  Ask("/v1/server/setting", [callback = std::move(callback)](ApiReply reply) {
    Envelope envelope = OpenReply(reply);
    CommonSettingInfo settings;
    if (envelope && envelope.data && settings.JsonMap(*envelope.data)) settings.Store();
    if (callback) callback();
  });
}

void GetAliyunApiJson() { UserDefaultKey::DoMainApi.Set(Setting{"domain"}.Text()); }

void CenterAppStart(Told callback) {
  if (UserDefaultKey::EnableStatsTrace.Get() != 1) return;
  CountToday(UserDefaultKey::IsCenterAppStart, Today(),
             fmt::format("/v1/stats/app-start?app={}&user_id={}", ApplicationUtil::GetFromAppForPackage(),
                         CommonMembership::UserId()),
             std::move(callback));
}

void CurseClick(std::string_view fromApp, Told callback) {
  std::string mobile = CommonMembership::Mobile();
  std::string account = mobile.empty() ? ApplicationUtil::GetDeviceUniqueIdentifier() : mobile;
  CountToday(DayKey(fromApp), fmt::format("{}-{}", Today(), fromApp),
             fmt::format("/stats/course-click/add?account={}&account_type={}&from_app={}", EscapeUrl(account),
                         mobile.empty() ? "guest" : "mobile", fromApp),
             std::move(callback));
}

void CenterAppJump(Told callback) {
  Ask("/stats/app-jump/click?device_id=" + EscapeUrl(ApplicationUtil::GetDeviceUniqueIdentifier()),
      WhetherAccepted(std::move(callback)));
}
void CenterAppJumpOpen(Told callback) {
  Ask(fmt::format("/stats/app-jump/confirm?device_id={}&type=pay",
                  EscapeUrl(ApplicationUtil::GetDeviceUniqueIdentifier())),
      WhetherAccepted(std::move(callback)));
}

void XiaomiGetDp(std::string_view code, std::function<void(std::optional<std::string>)> callback) {
  Ask(fmt::format("/v1/xiaomi/get-deeplink?id={}&senderPackageName={}", EscapeUrl(code),
                  EscapeUrl(HostDevice::Get().Package())),
      [callback = std::move(callback)](ApiReply reply) {
        std::optional<std::string> link;
        if (ErrCode(reply) == 0) {
          link = JsonDataConverter::GetString(reply.Json(), "data");
          UserDefaultKey::MiDeeplink.Set(*link);
        }
        if (callback) callback(std::move(link));
      });
}

void KdvQueryStatus(std::string_view mobile, std::string_view deviceId, Told callback) {
  Ask(fmt::format("/v1/corbalent/query-status?mobile={}&device_id={}&status=1", EscapeUrl(mobile),
                  EscapeUrl(deviceId)),
      [callback = std::move(callback)](ApiReply reply) {
        if (callback)
          callback(ErrCode(reply) != 0 || JsonDataConverter::GetInt(reply.Json()["data"], "status") == 1);
      });
}

void AddUserDataForSong(ApiForm& form) {
  constexpr int Channel = 11;
  TextPairs fields{{"platform", ApplicationUtil::GetPlatform()},
                   {"channel_id", std::to_string(Channel)},
                   {"device", ApplicationUtil::GetDevice()},
                   {"device_id", ApplicationUtil::GetDeviceUniqueIdentifier()}};
  for (auto& field : PositionFields(UserDefaultKey::GPS_Latitude, UserDefaultKey::GPS_Longitude))
    fields.push_back(field);
  fields.emplace_back("login_device", LoginDevice(StoredLaunchTime(), Channel));
  form.fields.insert(form.fields.end(), fields.begin(), fields.end());
}

void KdvLoginByCorbalint() {
  ApiForm form{SnsPairs(UserDefaultKey::KdvLoginData.Get(), true)};
  AddUserDataForSong(form);
  form.fields.emplace_back("sns_type", "corbalent");
  CenterkServiceForSong().PostAPI(Setting{"hosts.song"} + "v1/user/login-by-sns", std::move(form));
}
void KdvMobileLoginByOther(std::string_view mobile) {
  ApiForm form;
  AddUserDataForSong(form);
  form.fields.emplace_back("mobile", mobile);
  form.fields.emplace_back("real_verify_ver", "1");
  CenterkServiceForSong().PostAPI(Setting{"hosts.song"} + "v1/user/login-by-other-app", std::move(form));
}

}  // namespace sprout::CommonAssistDal

namespace sprout {

bool CommonSettingInfo::JsonMap(const Value& data) {
  CommonAssistDal::Read(CommonAssistDal::SettingRows, data, values);
  CommonAssistDal::Read(CommonAssistDal::FilmRows, data["bootstrap_video"], values);
  return data["bootstrap_video"].AsRecord() != nullptr;
}

void CommonSettingInfo::Store() const {
  for (const auto& [key, value] : values)
    if (const std::string* text = value.AsText()) Preferences::Set(key, *text);
    else Preferences::Set(key, static_cast<int>(*value.AsInt()));
}

}  // namespace sprout
