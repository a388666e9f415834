#include "accounts/AccountClient.h"

#include "accounts/AccountProfile.h"
#include "accounts/Advertisers.h"
#include "accounts/ExpiredLogin.h"
#include "accounts/KnownLogin.h"
#include "accounts/Membership.h"
#include "engine/core/Words.h"
#include "engine/core/Workers.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Digest.h"
#include "engine/files/Files.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/Encryption.h"
#include "platform/PreferenceKeys.h"
#include "platform/SystemFacts.h"

namespace sprout {
namespace {

constexpr int Expired = 401;

TextPairs Join(std::initializer_list<TextPairs> parts) {
  TextPairs all;
  for (const TextPairs& part : parts) all.insert(all.end(), part.begin(), part.end());
  return all;
}
TextPairs UnlessEmpty(const char* name, std::string value) {
  return value.empty() ? TextPairs() : TextPairs{{name, std::move(value)}};
}
const TextPairs SupportsRealNameCheck{{"real_verify_ver", "1"}};

std::string ValueOf(const TextPairs& pairs, std::string_view name) {
  std::string value;
  for (auto& pair : pairs)
    if (pair.first == name) value = pair.second;
  return value;
}

std::string Version() { return HostDevice::Get().Version(); }

// Returns a copy of the reply whose encrypted text is decrypted. If that fails, the copy reports an error.
ApiReply Decrypt(const ApiReply& reply) {
  if (!reply.ok) return reply;
  auto text = ApplicationUtil::AESCallBackJson(reply.text);
  return text ? ApiReply{true, std::move(*text)}
              : ApiReply{false, std::string(ApplicationUtil::DecryptErrorMsg)};
}

template <class Info>
LoginResult<Info> ReadLogin(const ApiReply& opened) {
  if (JsonDataConverter::GetInt(opened.Json()["data"], "leaves_guest"))
    return {.isOk = true, .leavesGuest = true};
  auto model = GetModel<Info>(opened);
  if (!model) return {.msg = model.ErrMsg, .isRefused = model.IsRefused()};
  return {.isOk = true, .userInfo = std::move(model.Data), .realName = GetModel<RealNameInfo>(opened).Data};
}

// Makes the app centre show its tutorial again when a guest logs in with a real account.
void ResetGuide(const AccountProfile& profile) {
  if (!profile.logsInToCentre || !Membership.Guest()) return;
  for (auto& key :
       {UserDefaultKey::IsFirstLoginFly, UserDefaultKey::IsShowOneGuide, UserDefaultKey::IsShowGuide})
    key.Set(0);
}

}  // namespace

namespace AccountProfiles {

const AccountProfile Chinese{.app = SubApps::Chinese,
                             .latitude = UserDefaultKey::GPS_Latitude,
                             .longitude = UserDefaultKey::GPS_Longitude,
                             .pushTokens = PushTokens::BeforeDevice,
                             .logsInToCentre = true,
                             .isNameRequestEncrypted = true,
                             .captchaScene = "&scene=user_signup"};
const AccountProfile English{.app = SubApps::English,
                             .latitude = EnglishUserDefaultKey::GPS_Latitude,
                             .longitude = EnglishUserDefaultKey::GPS_Longitude,
                             .tellsLoginType = false};
const AccountProfile Knowledge{.app = SubApps::Knowledge,
                               .latitude = UserDefaultKey::GPS_Latitude,
                               .longitude = UserDefaultKey::GPS_Longitude,
                               .pushTokens = PushTokens::AfterDevice,
                               .asksForNames = false,
                               .tellsLoginType = false,
                               .checkPath = "v1/user/login-by-other-app",
                               .bindingPath = "v1/user/send-sms"};

}  // namespace AccountProfiles

const AccountProfile& UsualAccounts(const SubApp& app) {
  static std::map<AppType, const AccountProfile> made;
  const AccountProfile profile{.app = app,
                               .latitude = app.Key(UserDefaultKey::GPS_Latitude),
                               .longitude = app.Key(UserDefaultKey::GPS_Longitude)};
  return made.try_emplace(app.type, profile).first->second;
}

UserDal::UserDal() : AccountClient(AccountProfiles::Chinese) {}
EnglishUserDal::EnglishUserDal() : AccountClient(AccountProfiles::English) {}
KnowledgeUserDal::KnowledgeUserDal() : AccountClient(AccountProfiles::Knowledge) {}

TextPairs SnsPairs(std::string_view data, bool wholeValues) {
  TextPairs pairs;
  for (std::string_view item : Split(data, ',')) {
    const size_t equals = item.find('=');
    if (equals == item.npos) continue;
    const std::string_view value = item.substr(equals + 1);
    pairs.emplace_back(item.substr(0, equals), wholeValues ? value : value.substr(0, value.find('=')));
  }
  return pairs;
}

TextPairs PositionFields(PreferenceKey<float> latitude, PreferenceKey<float> longitude) {
  if (latitude.Get() <= 0 && longitude.Get() <= 0) return {};
  return {{"lat", NumberText(latitude.Get())}, {"lng", NumberText(longitude.Get())}};
}

std::string StoredLaunchTime() { return PreferenceKey<std::string>{{"kUserDefault_LaunchTime"}}.Get(); }

std::string LoginDevice(std::string_view launchTime, int channelId) {
  const SystemFacts& facts = TheSystem();
  return fmt::format("框架版本:{} 系统:{} 设备型号：{} 内存：{} 启动时间：{} 渠道ID：{}", Version(),
                     facts.system, facts.model, facts.megabytes, launchTime, channelId);
}

void PostPhoto(const ApiClient& client, std::string url, std::string imgPath,
               ModelCallback<std::string> callback) {
  std::string name = imgPath.substr(imgPath.rfind('/') + 1);
  Work([path = std::move(imgPath)] { return ReadFile(path); },
       [client, url = std::move(url), name = std::move(name),
        callback = std::move(callback)](Result<std::string> bytes) {
         if (!bytes) return callback({{-1, "获取上传头像文件失败！"}, {}});
         client.PostAPI(url, {{}, {{"data", name, "multipart/form-data", std::move(*bytes)}}},
                        [callback](ApiReply reply) {
                          Envelope envelope = OpenReply(reply);
                          callback({envelope, envelope ? JsonDataConverter::GetString(reply.Json(), "data")
                                                       : std::string()});
                        });
       });
}

template <class Info>
std::string AccountClient<Info>::Address(std::string_view path) const {
  return profile->app.host + path;
}

template <class Info>
TextPairs AccountClient<Info>::AddUserData() const {
  const int channel = ApplicationUtil::GetChannelId(profile->app.word);
  const TextPairs device{{"device", ApplicationUtil::GetDevice()},
                         {"device_id", ApplicationUtil::GetDeviceUniqueIdentifier()}};
  TextPairs tokens;
  if (profile->pushTokens != PushTokens::NotStored)
    tokens = Join({UnlessEmpty("push_token", UserDefaultKey::PushToken.Get()),
                   UnlessEmpty("umeng_push_token", UserDefaultKey::UmPushToken.Get())});
  const bool first = profile->pushTokens == PushTokens::BeforeDevice;
  return Join({{{"platform", ApplicationUtil::GetPlatform()}, {"channel_id", std::to_string(channel)}},
               first ? tokens : device,
               first ? device : tokens,
               PositionFields(profile->latitude, profile->longitude),
               {{"login_device", LoginDevice(StoredLaunchTime(), channel)}}});
}

template <class Info>
void AccountClient<Info>::LoginCallBack(const ApiReply& reply, const Callback& callback) const {
  if (profile->logsInToCentre && reply.ok && OpenReply(reply).Code == Expired) return EndExpiredLogin();
  callback(ReadLogin<Info>(Decrypt(reply)));
}

// Sends a login and gives the learner's account to `callback`. If the back end first demands the user's real
// name, `callback` gets the result `ifNamed` instead, and the caller must repeat the login with the name.
template <class Info>
void AccountClient<Info>::Login(std::string path, std::initializer_list<TextPairs> form, Callback callback,
                                LoginResult<Info> ifNamed) const {
  callback = ForgettingRefusal(profile->app.type, std::move(callback));
  ClientOf(profile->app.type)
      .PostAPI(Address(path), Join(form),
               [self = *this, callback = std::move(callback),
                ifNamed = std::move(ifNamed)](ApiReply reply) mutable {
                 if (self.profile->asksForNames && ifNamed.isOk) {
                   auto asked =
                       GetModel<RealNameInfo>(self.profile->isNameRequestEncrypted ? Decrypt(reply) : reply);
                   ifNamed.realName = asked.Data;
                   if (asked && asked.Data.need_real_verify == 1) return callback(std::move(ifNamed));
                 }
                 self.LoginCallBack(reply, callback);
               });
}

// Sends a login that may contain the user's real name. A refusal only goes to `callback`, whereas Login() may
// log out of all sub-apps.
template <class Info>
void AccountClient<Info>::LoginWithName(std::string path, std::initializer_list<TextPairs> form,
                                        Callback callback) const {
  callback = ForgettingRefusal(profile->app.type, std::move(callback));
  ClientOf(profile->app.type)
      .PostAPI(Address(path), Join(form), [callback = std::move(callback)](const ApiReply& reply) {
        auto login = ReadLogin<Info>(Decrypt(reply));
        login.text = reply.text;
        callback(std::move(login));
      });
}

template <class Info>
LoginCallback<Info> AccountClient<Info>::OfKnown(Callback callback) const {
  return KeepingRefusal(profile->app.type, std::move(callback));
}

template <class Info>
void AccountClient<Info>::GuestLogin(Callback callback, std::string pushToken) const {
  // With the stored token, a guest keeps the same account even after a phone number was bound to it. The
  // knowledge courses need the token in the form; all other back ends find it in the URL.
  const bool isKnowledge = profile->app.type == AppType::Knowledge;
  const TextPairs token = isKnowledge ? UnlessEmpty("token", KnowledgeMembership.UserToken()) : TextPairs();
  Login("v1/user/login-by-guest?version=" + Version(),
        {AddUserData(), UnlessEmpty("push_token", pushToken), token}, OfKnown(std::move(callback)));
}

template <class Info>
void AccountClient<Info>::OtherGuestLogin(Callback callback, std::string pushToken) const {
  // The request's URL contains the token of the stored account. The invalid token in the form takes
  // precedence, so the back end doesn't return the stored account.
  Login("v1/user/login-by-guest?version=" + Version(),
        {AddUserData(), UnlessEmpty("push_token", pushToken), {{"token", "none"}}}, std::move(callback));
}

template <class Info>
void AccountClient<Info>::MobileLogin(std::string mobile, std::string captcha, Callback callback,
                                      std::string pushToken, bool keepsGuest) const {
  ResetGuide(*profile);
  Login("v1/user/login-by-mobile",
        {AddUserData(),
         {{"mobile", mobile}, {"captcha", captcha}},
         profile->asksForNames ? SupportsRealNameCheck : TextPairs(),
         UnlessEmpty("push_token", pushToken),
         UnlessEmpty("keeps_guest", keepsGuest ? "1" : "")},
        std::move(callback), {.isOk = true, .mobile = mobile, .captcha = captcha});
}

template <class Info>
void AccountClient<Info>::MobileLoginByOther(std::string mobile, Callback callback, LoginType loginType,
                                             std::string pushToken) const {
  Login("v1/user/login-by-other-app",
        {AddUserData(),
         {{"mobile", mobile}},
         profile->tellsLoginType ? TextPairs{{"sns_type", SnsType(loginType)}} : TextPairs(),
         SupportsRealNameCheck,
         UnlessEmpty("push_token", pushToken)},
        OfKnown(std::move(callback)));
}

template <class Info>
void AccountClient<Info>::OneClickLogin(std::string token, Callback callback, std::string pushToken) const {
  ResetGuide(*profile);
  Login("v1/user/login-by-quick-mobile",
        {AddUserData(),
         {{"token", token}},
         profile->asksForNames ? SupportsRealNameCheck : TextPairs(),
         UnlessEmpty("push_token", pushToken)},
        std::move(callback), {.isOk = true});
}

template <class Info>
void AccountClient<Info>::VerifyToken(int userId, std::string token, Callback callback,
                                      std::string pushToken) const {
  Login(profile->checkPath,
        {AddUserData(),
         {{"user_id", std::to_string(userId)}, {"token", token}, {"ver", Version()}},
         UnlessEmpty("push_token", pushToken)},
        OfKnown(std::move(callback)));
}

template <class Info>
void AccountClient<Info>::ThirdLogin(std::string loginType, std::string data, Callback callback) const {
  ResetGuide(*profile);
  if (HasPartnerLogin() && data == UserDefaultKey::KdvLoginData.Get())
    callback = OfKnown(std::move(callback));
  LoginWithName("v1/user/login-by-sns", {SnsPairs(data), AddUserData(), {{"sns_type", loginType}}},
                std::move(callback));
}

template <class Info>
void AccountClient<Info>::CorbalentLogin(std::string snsInfo, Callback callback,
                                         std::string pushToken) const {
  ResetGuide(*profile);
  const TextPairs pairs = SnsPairs(snsInfo);
  Login("v1/user/login-by-mobile",
        {AddUserData(), pairs, profile->asksForNames ? SupportsRealNameCheck : TextPairs(),
         UnlessEmpty("push_token", pushToken)},
        std::move(callback),
        {.isOk = true, .mobile = ValueOf(pairs, "mobile"), .captcha = ValueOf(pairs, "captcha")});
}

template <class Info>
void AccountClient<Info>::MobileBinding(std::string mobile, std::string captcha, LoginType loginType,
                                        std::string snsInfo, Callback callback, std::string pushToken) const {
  Login("v1/user/login-by-mobile",
        {AddUserData(),
         {{"mobile", mobile}, {"captcha", captcha}, {"sns_type", SnsType(loginType)}},
         SupportsRealNameCheck,
         UnlessEmpty("push_token", pushToken),
         SnsPairs(snsInfo)},
        std::move(callback), {.isOk = true, .mobile = mobile, .captcha = captcha});
}

template <class Info>
void AccountClient<Info>::PostRealNameOneLogin(std::string token, std::string name, std::string num,
                                               Callback callback, std::string pushToken) const {
  LoginWithName("v1/user/login-by-quick-mobile",
                {AddUserData(),
                 {{"token", token}},
                 SupportsRealNameCheck,
                 {{"name", name}, {"id_card", num}},
                 UnlessEmpty("push_token", pushToken)},
                std::move(callback));
}

template <class Info>
void AccountClient<Info>::PostRealNameLogin(std::string name, std::string num, std::string mobile,
                                            std::string captcha, Callback callback,
                                            std::string pushToken) const {
  LoginWithName("v1/user/login-by-mobile",
                {AddUserData(),
                 {{"mobile", mobile}, {"captcha", captcha}},
                 SupportsRealNameCheck,
                 {{"name", name}, {"id_card", num}},
                 UnlessEmpty("push_token", pushToken)},
                std::move(callback));
}

template <class Info>
void AccountClient<Info>::PostRealNameBinding(std::string name, std::string num, std::string mobile,
                                              std::string captcha, LoginType loginType, std::string snsInfo,
                                              Callback callback, std::string pushToken) const {
  LoginWithName("v1/user/login-by-mobile",
                {AddUserData(),
                 {{"mobile", mobile}, {"captcha", captcha}},
                 SupportsRealNameCheck,
                 {{"name", name}, {"id_card", num}, {"sns_type", SnsType(loginType)}},
                 UnlessEmpty("push_token", pushToken),
                 SnsPairs(snsInfo)},
                std::move(callback));
}

template <class Info>
void AccountClient<Info>::PostRealName(std::string name, std::string num,
                                       ModelCallback<RealNameInfo> callback) const {
  ClientOf(profile->app.type)
      .PostAPI(Address("v1/user/real-verify"),
               Join({AddUserData(),
                     {{"name", name}, {"id_card", num}, {"user_id", LearnerOf(profile->app.type).id}}}),
               [callback = std::move(callback)](const ApiReply& reply) {
                 callback(GetModel<RealNameInfo>(Decrypt(reply)));
               });
}

template <class Info>
void AccountClient<Info>::GetUserInfo(int userId, Callback callback) const {
  ClientOf(profile->app.type)
      .CallAPI(Address(fmt::format("v1/user/profile?user_id={}", userId)),
               [self = *this, callback = std::move(callback)](const ApiReply& reply) {
                 self.LoginCallBack(reply, callback);
               });
}

template <class Info>
void AccountClient<Info>::UpdateUserInfo(const UserInfo& userInfo, Callback callback) const {
  ClientOf(profile->app.type)
      .PostAPI(Address("v1/user/update-profile?user_id=" + LearnerOf(profile->app.type).id),
               userInfo.GetPostForm(), [self = *this, callback = std::move(callback)](const ApiReply& reply) {
                 self.LoginCallBack(reply, callback);
               });
}

template <class Info>
void AccountClient<Info>::UploadPhoto(std::string imgPath, ModelCallback<std::string> callback) const {
  PostPhoto(ClientOf(profile->app.type),
            Address("v1/user/update-avatar?user_id=" + LearnerOf(profile->app.type).id), std::move(imgPath),
            std::move(callback));
}

template <class Info>
void AccountClient<Info>::GetAvatarList(ModelCallback<std::vector<AvatarInfo>> callback) const {
  ClientOf(profile->app.type).CallAPI(Address("v1/user/avatar-list"), Typed(std::move(callback)));
}

template <class Info>
void AccountClient<Info>::GetCaptcha(std::string mobile, ModelCallback<bool> callback) const {
  ClientOf(profile->app.type)
      .CallAPI(Address("v1/user/send-captcha?mobile=" + EscapeUrl(mobile) + profile->captchaScene),
               Typed(std::move(callback)));
}

template <class Info>
void AccountClient<Info>::GetCaptchaBinding(std::string mobile, ModelCallback<bool> callback) const {
  ClientOf(profile->app.type)
      .CallAPI(Address(fmt::format("{}?mobile={}&scene=user_bind", profile->bindingPath, EscapeUrl(mobile))),
               Typed(std::move(callback)));
}

template <class Info>
void AccountClient<Info>::GetBindMobile(std::string mobile, std::string captcha,
                                        ModelCallback<bool> callback) const {
  ClientOf(profile->app.type)
      .CallAPI(Address(fmt::format("v1/user/bind-mobile?mobile={}&captcha={}&user_id={}", EscapeUrl(mobile),
                                   EscapeUrl(captcha), LearnerOf(profile->app.type).id)),
               Typed(std::move(callback)));
}

template <class Info>
void AccountClient<Info>::AppStartup() const {
  const std::string url =
      Address("v1/stats/app-startup?device_id=" + EscapeUrl(ApplicationUtil::GetDeviceUniqueIdentifier()));
  if (profile->logsInToCentre) NetworkService().CallAPI(url);
  else ClientOf(profile->app.type).CallAPI(url);
}

template class AccountClient<UserInfo>;
template class AccountClient<KnowledgeUserInfo>;

void UserDal::AppleLogin(std::string user, std::string identityToken, Callback callback) const {
  ResetGuide(*profile);
  LoginWithName("v1/user/login-by-apple", {AddUserData(), {{"user_token", user}, {"token", identityToken}}},
                std::move(callback));
}

void UserDal::BindingReadNameForMobile(std::string trueName, std::string idCard, std::string mobile,
                                       std::string captcha, LoginType loginType, std::string snsInfo,
                                       Callback callback) const {
  LoginWithName("v1/user/login-by-mobile",
                {AddUserData(),
                 UnlessEmpty("mobile", mobile),
                 {{"captcha", captcha}},
                 SupportsRealNameCheck,
                 {{"name", trueName}, {"id_card", idCard}},
                 UnlessEmpty("sns_type", SnsType(loginType)),
                 SnsPairs(snsInfo)},
                std::move(callback));
}

void UserDal::GetUserInfo(int userId, Callback callback) const {
  const SubApp& installed = SubApps::Installed();
  const bool own = installed.type == AppType::Math || installed.type == AppType::English;
  ChineseNetworkService().CallAPI(
      (own ? installed : SubApps::Chinese).host + fmt::format("v1/user/profile?user_id={}", userId),
      [self = *this, callback = std::move(callback)](const ApiReply& reply) {
        self.LoginCallBack(reply, callback);
      });
}

void UserDal::GetWordNewProgress(std::function<void(const ApiResultInfo&)> callback) const {
  ChineseNetworkService().CallAPI(
      Address("v1/progress/word-new-progress?user_id=" + LearnerOf(AppType::Chinese).id),
      [callback = std::move(callback)](const ApiReply& reply) {
        Envelope envelope = OpenReply(reply);
        if (envelope) {
          const Value& data = reply.Json()["data"];
          UserDefaultKey::LearnTodayCount.Set(JsonDataConverter::GetInt(data, "learn_today"));
          UserDefaultKey::LearnTotalCount.Set(JsonDataConverter::GetInt(data, "learn_total"));
          LogInfo("ChineseSyncLevel GetWordNewProgress = {},{}", UserDefaultKey::LearnTodayCount.Get(),
                  UserDefaultKey::LearnTotalCount.Get());
        }
        if (callback) callback(envelope);
      });
}

void UserDal::UserStartupPopularize() const {
  ChineseNetworkService().CallAPI(Address("v1/stats/user-startup?user_id=" + LearnerOf(AppType::Chinese).id),
                                  [](const ApiReply& reply) {
                                    if (OpenReply(reply)) ApplicationUtil::isUserStartupPopularize = true;
                                  });
}

void UserDal::Activate(std::string_view advertiser, std::string type, std::string oaid, Told callback) const {
  ReportToAdvertiser(AppType::Chinese, advertiser, type, oaid, std::move(callback));
}

void UserSet::GetNameList(std::string gender, std::function<void(Names)> callback) const {
  EnglishNetworkService().CallAPI(EnglishAppConst::ApiHost + "v1/name/list?gender=" + EscapeUrl(gender),
                                  [callback = std::move(callback)](const ApiReply& reply) {
                                    callback({GetModelList<UserNameList>(reply), reply.text});
                                  });
}

}  // namespace sprout
