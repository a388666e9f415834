/*
 * Exchanges housekeeping data with the back ends: settings, server time, the user's country,
 * application versions, usage counts and error reports. AssistApi does this for the sub-app in its
 * member `app`, while the functions of AssistServiceSpell serve the pinyin sub-app with its own
 * client and addresses. Both share the helpers at the top, which write replies into the
 * preferences. The functions return at once, and the preferences change only when a usable reply
 * arrives; after a failure they keep their old values. Code that depends on fresh settings must
 * therefore wait for the callback where there is one.
 */
#include "net/Assist.h"

#include "engine/core/Log.h"
#include "engine/device/HostDevice.h"
#include "engine/text/Characters.h"
#include "platform/AndroidHelper.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "platform/PreferenceKeys.h"
#include "platform/SystemFacts.h"

namespace sprout {

// AdPromotion sets this to 1 when the server has replied.
constexpr PreferenceKey<int> PromotionToldKey{{"kUserDefault_CompleteAdPromotion"}};
// Not a row of SettingRows: StoreSettings writes it directly under this key, without looking for a
// twin key.
constexpr PreferenceKey<std::string> EnglishActivityImageKey{{"EN_UserSetting_ActivityBgImage"}};

DESCRIBE(VersionInfo, Field(Version, version), Field(Content, content), Field(Url, file_url),
         Field(IsForce, force_update));
DESCRIBE(SplashAdInfo, Field(Image, image), Field(Link, link));

namespace {

// Gives each sub-app one bit, so that a row can name several: the enumerator with the value 2
// becomes 1 << 2 = 4. The values must be smaller than the number of bits in `unsigned`.
constexpr unsigned Bit(AppType app) { return 1u << static_cast<unsigned>(app); }
constexpr unsigned Chinese = Bit(AppType::Chinese), Spell = Bit(AppType::Spell),
                   English = Bit(AppType::English), Math = Bit(AppType::Math),
                   Knowledge = Bit(AppType::Knowledge);

// Tells in which preference a member of the server's settings is stored.
struct SettingRow {
  // The same member may occur in several rows if their masks don't overlap. `auditing` has two,
  // because its fallback is 1 for literacy and mathematics but 0 for pinyin and English;
  // `guide_url` has two because the keys differ.
  const char* member;
  unsigned apps;  // the sub-apps that store this setting, as a bit mask
  // The type of the value is lost in this untyped name, so `isText` has to preserve it.
  PreferenceName key;
  bool isText;
  // The number to store if the reply doesn't contain the member.
  int otherwise = 0;
  // The type of the key selects the constructor and thereby `isText`, so a row can't store a text
  // under a key for numbers.
  constexpr SettingRow(const char* member, unsigned apps, PreferenceKey<std::string> key)
      : member(member), apps(apps), key(key), isText(true) {}
  constexpr SettingRow(const char* member, unsigned apps, PreferenceKey<int> key, int otherwise = 0)
      : member(member), apps(apps), key(key), isText(false), otherwise(otherwise) {}
};

// The preference keys in this table are those of the literacy sub-app. SubApp::Key finds the key with which
// another sub-app stores the same setting.
constexpr SettingRow SettingRows[] = {
    {"share_url", Chinese | Spell | English | Math, UserDefaultKey::ShareAppUrl},
    {"share_title", Chinese | Spell | English | Math, UserDefaultKey::ShareAppTitle},
    {"share_image", Chinese | Spell | English | Math, UserDefaultKey::ShareAppImage},
    {"share_description", Chinese | Spell | English | Math, UserDefaultKey::ShareAppDescription},
    {"auditing", Chinese | Math, UserDefaultKey::Auditing, 1},
    {"auditing", Spell | English, UserDefaultKey::Auditing, 0},
    {"service_email", Chinese | Spell | English | Math, UserDefaultKey::ServiceEmail},
    {"service_wechat", Chinese | Spell | English | Math, UserDefaultKey::ServiceWechat},
    {"publicity_video", Chinese | English | Math, UserDefaultKey::OpenVideo},
    {"enable_invite", Chinese | Spell | English | Math, UserDefaultKey::EnableInvite},
    {"allow_guest", Chinese | Spell | English | Math, UserDefaultKey::AllowGuest},
    {"invite_share_image", Chinese | Spell | English | Math, UserDefaultKey::InviteShareImage},
    {"invite_url", Chinese | Spell | English | Math, UserDefaultKey::InviteUrl},
    {"credit_game", Chinese | English | Math, UserDefaultKey::Credit_Game},
    {"credit_achievement", Chinese | English | Math, UserDefaultKey::Credit_Achievement},

    // The number of seconds that a new user must have played before this is reported to the app store.
    {"vivo_success_sec", Chinese | English | Knowledge, UserDefaultKey::VivoSuccessSec},
    {"vivo_register_sec", Chinese | English | Knowledge, UserDefaultKey::VivoRegisterSec},
    {"oppo_success_sec", Chinese | English | Knowledge, UserDefaultKey::OppoSuccessSec},
    {"oppo_register_sec", Chinese | English | Knowledge, UserDefaultKey::OppoRegisterSec},
    {"oppo_flow_register_sec", Chinese | English | Knowledge, UserDefaultKey::OppoOcpcRegisterSec},
    {"oppo_flow_success_sec", Chinese | English | Knowledge, UserDefaultKey::OppoOcpcSuccessSec},
    {"xiaomi_register_sec", Chinese | English | Knowledge, UserDefaultKey::XiaomiRegisterSec},
    {"xiaomi_success_sec", Chinese | English | Knowledge, UserDefaultKey::XiaomiSuccessSec},
    {"honor_success_sec", Chinese | English | Knowledge, UserDefaultKey::HonorSuccessSec},
    {"honor_register_sec", Chinese | English | Knowledge, UserDefaultKey::HonorRegisterSec},
    {"baidu_success_sec", Chinese, UserDefaultKey::BaiduSuccessSec},
    {"baidu_register_sec", Chinese, UserDefaultKey::BaiduRegisterSec},
    {"huawei_register_sec", Chinese, UserDefaultKey::HuaweiRegisterSec},
    {"huawei_success_sec", Chinese, UserDefaultKey::HuaweiSuccessSec},
    {"baidu_flow_success_sec", Chinese, UserDefaultKey::BaiduOcpcSuccessSec},
    {"baidu_flow_register_sec", Chinese, UserDefaultKey::BaiduOcpcRegisterSec},
    {"sm_success_sec", Chinese, UserDefaultKey::UcPopSuccessSec},
    {"sm_register_sec", Chinese, UserDefaultKey::UcPopRegisterSec},
    {"douyin_success_sec", Chinese, UserDefaultKey::DouyinSuccessSec},
    {"douyin_register_sec", Chinese, UserDefaultKey::DouyinRegisterSec},

    {"tese_video", Chinese, UserDefaultKey::TeseVideo},
    {"guide_url", Chinese, UserDefaultKey::GuideUrl},
    {"ver", Chinese, UserDefaultKey::SettingVer},
    {"force_update", Chinese, UserDefaultKey::ForceUpdate},
    {"enable_update", Chinese, UserDefaultKey::EnableUpdate},
    {"update_message", Chinese, UserDefaultKey::UpdateMessage},

    {"credit_book_read", English, EnglishUserDefaultKey::Credit_Book_Read},
    {"credit_book_follow_read", English, EnglishUserDefaultKey::Credit_Book_Follow_Read},
    {"credit_children_song", English, EnglishUserDefaultKey::Credit_Children_Song},
    {"credit_spell", English, EnglishUserDefaultKey::Credit_Spell},
    {"credit_word_card", English, EnglishUserDefaultKey::Credit_Word_Card},
    {"activity_url", English, EnglishUserDefaultKey::ActivityUrl},
    {"huawei_auditing", English, EnglishUserDefaultKey::HuaweiAuditing},
    {"huawei_auditing_ver", English, EnglishUserDefaultKey::huaweiAuditingVer},

    {"ad_enable", Spell, AppConstSpell::UserDefault_MainSceneAdEnable},
    {"ad_image", Spell, AppConstSpell::UserDefault_MainSceneAdImage},
    {"ad_link", Spell, AppConstSpell::UserDefault_MainSceneAdLink},
    {"gift_image", Spell, AppConstSpell::UserDefault_GiftImage},
    {"enable_gift", Spell, AppConstSpell::UserDefault_EnableGift},
    {"mina_id", Spell, AppConstSpell::UserDefault_MiniProgramId},
    {"mina_url", Spell, AppConstSpell::UserDefault_MiniProgramPath},
    {"home_ad_url", Spell, AppConstSpell::UserDefault_HomeWebUrl},
    {"home_ad_image", Spell, AppConstSpell::UserDefault_HomeWebPic},
    {"guide_url", Spell, UserDefaultKeySpell::ParentGuideUrl},
};

// Writes every row of the sub-app, even if the server has left out the member: the fallback then
// replaces the stored value. If `auditing` is missing, for example, mathematics stores 1 and
// English 0.
void StoreSettings(AppType app, const Value& data) {
  for (const SettingRow& row : SettingRows) {
    // The knowledge sub-app, for example, passes this test only for the rows from
    // `vivo_success_sec` to `honor_register_sec`. A sub-app that no mask contains stores nothing.
    if (!(row.apps & Bit(app))) continue;
    // The table holds the literacy sub-app's key. Without this translation, the sub-apps would
    // overwrite each other's settings.
    std::string_view key = SubApps::Of(app).TwinKey(row.key);
    if (row.isText) Preferences::Set(key, JsonDataConverter::GetString(data, row.member));
    else Preferences::Set(key, JsonDataConverter::GetInt(data, row.member, row.otherwise));
  }
  if (app == AppType::English)
    EnglishActivityImageKey.Set(JsonDataConverter::GetString(data, "activity_bg_image"));
}

// The caller decides about `pad`, because the literacy sub-app uses a wider test than the others.
// With false and 4096 megabytes, the text begins with "mobile" and ends with "内存：4096".
std::string DeviceDescription(bool pad) {
  const SystemFacts& facts = TheSystem();
  return fmt::format("{} {} 设备型号：{} 内存：{}", pad ? "pad" : "mobile", facts.system, facts.model,
                     facts.megabytes);
}

// Returns a callback that also writes the reply to the log if it comes from the back end of the literacy
// sub-app.
ApiCallback Logged(AppType app, const char* operation, ApiCallback callback = {}) {
  // The lambda copies the pointer `operation`, not its text, so callers must pass a literal or
  // another text that outlives the request. The log entry comes first because the reply is moved
  // into the callback.
  return [=](ApiReply reply) {
    if (app == AppType::Chinese) LogInfo("AssistDal {} text >>>{}", operation, reply.text);
    if (callback) callback(std::move(reply));
  };
}

// Returns the client that asks for the user's country and for the version in the app store. The literacy
// sub-app has no client of its own for this and uses that of the current sub-app.
ApiClient ClientForLookUps(AppType app) { return app == AppType::Chinese ? NetworkService() : ClientOf(app); }

// Checks whether the app store already offers the running version, and if so, sets Auditing to 0.
// `callback` is called only in this case, with 0. After a failure or with another version nothing
// happens, so nobody may wait for the call.
void AskStore(AppType app, const std::function<void(int)>& callback) {
  const SubApp& subApp = SubApps::Of(app);
  std::string id = DataConverter::ToString(BuildSetting(fmt::format("storeIds.{}", subApp.word)));
  // `callback` is copied because the caller's object may be gone when the reply arrives. `subApp`
  // is captured as a reference, so the entry in SubApps must still exist then.
  auto compare = [callback, &subApp](ApiReply reply) {
    const std::string version = DataConverter::ToString(reply.Json()["results"][0]["version"]);
    // The versions are compared as texts: "2.1" and "2.1.0" count as different.
    if (version.empty() || version != HostDevice::Get().Version()) return;
    // Stored before the callback runs, so that the callback already finds the new value in the
    // preferences.
    subApp.Key(UserDefaultKey::Auditing).Set(0);
    if (callback) callback(0);
  };
  // CallThird adds no parameters and no signature, so the address must be complete here.
  ClientForLookUps(app).CallThird(
      fmt::format("{}?id={}&country=cn", Setting{"addresses.storeLookup"}.Text(), id),
      Logged(app, "GetStoreVersion", compare));
}

// If the reply contains no usable number, the preference keeps its earlier value.
std::function<void(ApiReply)> StoreInt(PreferenceKey<int> key) {
  return [key](ApiReply reply) {
    if (auto number = GetIntValue(reply)) key.Set(number.Data);
  };
}

// True means that the server replied, not that it accepted the request: a reply with the status
// 200 and an `err_code` of 5 gives true, the status 500 gives false.
ApiCallback ToldWhetherAnswered(std::function<void(bool)> callback) {
  return [callback = std::move(callback)](ApiReply reply) {
    if (callback) callback(reply.ok);
  };
}

}  // namespace

// Keeps the whole object besides the time, because StoreSettings later picks the members by name,
// depending on the sub-app.
void SettingInfo::JsonMap(const Value& data) {
  ServerTime = JsonDataConverter::GetInt64(data, "server_time");
  members = data;
}

// `then` runs after every outcome, also after a failure. It runs last, so after a success it
// already sees the corrected time and the new settings.
void AssistApi::GetSetting(Action then) const {
  const SubApp& subApp = SubApps::Of(app);
  // Copies `app` instead of capturing `this`, since the AssistApi object may be destroyed before
  // the reply arrives.
  auto keep = [app = app, then = std::move(then), &subApp](ApiReply reply) {
    if (auto info = GetModel<SettingInfo>(reply)) {
      // A missing time must not move the clock, but the other settings are stored all the same.
      if (info.Data.ServerTime > 0) {
        // This preference corrects the clock in all sub-apps. English and mathematics also have their own.
        ApplicationUtil::SetServerTime(UserDefaultKey::TimeSpan, info.Data.ServerTime);
        // For the knowledge sub-app, the shared preference above is the only one written.
        if (app != AppType::Knowledge)
          ApplicationUtil::SetServerTime(subApp.Key(UserDefaultKey::TimeSpan), info.Data.ServerTime);
      }
      StoreSettings(app, info.Data.members);
    }
    if (then) then();
  };
  ClientOf(app).CallAPI(subApp.host + "v1/server/setting", Logged(app, "GetSetting", keep));
}

void AssistApi::GetIsChinaClient() const {
  const SubApp& subApp = SubApps::Of(app);
  // The English sub-app asks the literacy server, but still with its own client, so its own
  // channel signs the request. The answer is also stored under its own key.
  Setting host = app == AppType::English ? SubApps::Chinese.host : subApp.host;
  ClientForLookUps(app).CallAPI(
      host + "v1/server/china-client",
      Logged(app, "GetIsChinaClient", StoreInt(subApp.Key(UserDefaultKey::IsChinaClient))));
}

// Sends the request even if the user's id is empty. The reply isn't used, except that the literacy
// sub-app logs it.
void AssistApi::StatActiveUser() const {
  ClientOf(app).CallAPI(SubApps::Of(app).host + "v1/stats/active-user?user_id=" + LearnerOf(app).id,
                        Logged(app, "StatActiveUser"));
}

void AssistApi::AccessList(int categoryId) const {
  // The address already has a query, so the common parameters follow it: for category 7 it becomes
  // "…access?category_id=7&platform=…".
  ClientOf(app).CallAPI(SubApps::Of(app).host + fmt::format("v1/stats/access?category_id={}", categoryId),
                        Logged(app, "AccessList"));
}

void AssistApi::GetVersion(VersionCallback callback) const {
  ClientOf(app).CallAPI(SubApps::Of(app).host + "v1/app-update/last?version=" + HostDevice::Get().Version(),
                        Logged(app, "GetVersion", Typed(callback)));
}

void AssistApi::AddException(std::string moduleName, int levelId, std::string title, std::string content,
                             std::function<void(bool)> callback) const {
  // Only the literacy sub-app also counts a device as a tablet if IsDeviceForPad says so.
  bool pad = ApplicationUtil::IsIpad() || (app == AppType::Chinese && ApplicationUtil::IsDeviceForPad());
  ClientOf(app).PostAPI(SubApps::Of(app).host + "v1/app-exception/create",
                        {{"user_id", LearnerOf(app).id},
                         {"title", std::move(title)},
                         {"content", std::move(content)},
                         {"platform", ApplicationUtil::GetPlatform()},
                         {"device", DeviceDescription(pad)},
                         {"version", HostDevice::Get().Version()},
                         {"module", std::move(moduleName)},
                         {"scene", std::to_string(levelId)}},
                        Logged(app, "AddException", ToldWhetherAnswered(std::move(callback))));
}

void AssistApi::GetStoreVersion(std::function<void(int)> callback) const { AskStore(app, callback); }

namespace AssistServiceSpell {
namespace {

constexpr int LongestTitle = 255;  // the greatest length of an error report's title; longer titles are cut

std::string Host() { return AppConstSpell::ApiHost; }
// Read for each request, so it follows a change of the login.
std::string UserId() { return LearnerOf(AppType::Spell).id; }
std::string Version() { return HostDevice::Get().Version(); }
std::string Device() { return ApplicationUtilSpell::GetDevice(); }
int ChannelId() { return ApplicationUtilSpell::GetChannelId(); }

// An empty `callback` is allowed: ApiClient::Run replaces it with one that does nothing. The
// format string is tied to the types of the arguments, so a wrong placeholder fails at compile
// time.
template <class... A>
void Ask(std::function<void(ApiReply)> callback, fmt::format_string<A...> path, A&&... a) {
  NetworkServiceSpell().CallAPI(Host() + fmt::format(path, std::forward<A>(a)...), std::move(callback));
}

}  // namespace

// Unlike AssistApi::GetSetting, it doesn't touch the clock and doesn't tell the caller when it is
// done. GetServerTime corrects the clock separately.
void GetSetting() {
  Ask(
      [](ApiReply reply) {
        auto info = GetModel<SettingInfoPinYin>(reply);
        if (!info) return;
        StoreSettings(AppType::Spell, info.Data.members);
        // Reads the preference again after StoreSettings, so the log shows what is stored now.
        AndroidDebug::AndroidLog("ParentGuideUrl = " + UserDefaultKeySpell::ParentGuideUrl.Get());
      },
      "v1/service/setting?version={}&platform=android", Version());
}

void GetServerTime() {
  Ask(
      [](ApiReply reply) {
        // The time is the value of the reply itself, not a member of the settings. Zero and
        // negative numbers are ignored, and the result goes to the pinyin sub-app's own time
        // difference.
        if (auto time = GetInt64Value(reply); time && time.Data > 0)
          ApplicationUtil::SetServerTime(AppConstSpell::UserDefault_TimeSpan, time.Data);
      },
      "v1/service/timestamp");
}

void GetIsChinaClient() {
  Ask(StoreInt(AppConstSpell::UserDefault_IsChinaClient), "v1/service/china-client");
}

// `callback` must not be empty, because it is called without a test. Its first argument is true
// for the codes 0 and -1, while the advertisement is present only if the reply could be converted.
// Callers must therefore test the optional even if the first argument is true.
void GetSplashAd(std::function<void(bool, std::string, std::optional<SplashAdInfo>)> callback) {
  auto answer = [callback = std::move(callback)](ApiReply reply) {
    auto info = GetModel<SplashAdInfo>(reply);
    callback(info.Code == 0 || info.Code == -1, info.ErrMsg, info ? std::optional(info.Data) : std::nullopt);
  };
  // The address names `device` and `platform` itself, so the pinyin protocol doesn't add its own.
  // This matters for `device`, which would otherwise contain the application's version.
  Ask(answer, "v1/ad?device={}&platform=android", Device());
}

void StatActiveUser() {
  Ask({}, "v1/stats/active-user?user_id={}&channel_id={}&platform=android&device={}", UserId(), ChannelId(),
      Device());
}

// The preference is written here but not tested, so each call sends a request. It remains
// unchanged if no reply arrives, and the report can be repeated later.
void AdPromotion() {
  Ask(
      [](ApiReply reply) {
        if (reply.ok) PromotionToldKey.Set(1);
      },
      "v1/ad-promotion/active?idfa={}&channel_id={}&platform=android&device={}",
      ApplicationUtilSpell::GetDeviceUniqueIdentifier(), ChannelId(), Device());
}

void GetVersion(VersionCallback callback) {
  Ask(Typed(std::move(callback)), "v1/app-update?platform=android&device={}&version={}", Device(), Version());
}

void AddException(std::string title, std::string content, std::function<void(bool)> callback) {
  // Titles with this phrase are sent in full, whatever their length. A title of exactly 255
  // characters is not cut either.
  if (CountCharacters(title) > LongestTitle && title.find("Error while getting Asset Bundle") == title.npos) {
    // The full title must be saved in the content before it is cut. A title of 300 characters is
    // sent with 255, and the content begins with all 300, followed by "---->content=" and the
    // original content.
    content = title + "---->content=" + content;
    title = Shorten(title, LongestTitle, {});
  }
  NetworkServiceSpell().PostAPI(Host() + "v1/app-exception/create",
                                {{"user_id", UserId()},
                                 {"title", std::move(title)},
                                 {"content", std::move(content)},
                                 {"platform", ApplicationUtil::GetPlatform()},
                                 {"device", DeviceDescription(ApplicationUtil::IsIpad())},
                                 {"version", Version()}},
                                ToldWhetherAnswered(std::move(callback)));
}

void GetStoreVersion(std::function<void(int)> callback) { AskStore(AppType::Spell, callback); }

void HomeWebAdStats() {
  Ask({}, "v1/stats/click?channel_id={}&platform=android&type={}&user_id={}", ChannelId(),
      Setting{"homeAdvertType"}.Text(), UserId());
}

// Can't use Ask, which would put the pinyin host in front. The request goes to the English host,
// but is signed by the pinyin client.
void AppListClickStats(int appId) {
  NetworkServiceSpell().CallAPI(
      AppConstSpell::ApiEnglishHost +
      fmt::format("v1/stats/app-click?channel_id={}&platform=android&source=pinyin&app_id={}", ChannelId(),
                  appId));
}

void ModuleClick(std::string mainModule) {
  // Clicks without a known user are dropped, whereas StatActiveUser also sends an empty id.
  if (UserId().empty()) return;
  Ask({}, "v1/stats/module-click?main_module={}&channel_id={}&user_id={}", mainModule, ChannelId(), UserId());
}

}  // namespace AssistServiceSpell

}  // namespace sprout
