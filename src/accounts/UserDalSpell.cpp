#include "accounts/UserDalSpell.h"

#include "accounts/AccountProfile.h"
#include "accounts/KnownLogin.h"
#include "accounts/Membership.h"
#include "engine/files/Digest.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "platform/PreferenceKeys.h"

namespace sprout {
namespace {

using Callback = UserDalSpell::Callback;

std::string Address(std::string_view path) { return AppConstSpell::ApiHost + path; }

// Builds the query of a URL, such as "?a=1&b=2". Empty values are included.
std::string Query(const TextPairs& pairs) {
  std::string query;
  for (auto& [name, value] : pairs)
    query += fmt::format("{}{}={}", query.empty() ? "?" : "&", name, EscapeUrl(value));
  return query;
}

std::string ChannelId() { return std::to_string(ApplicationUtilSpell::GetChannelId()); }
std::string PushToken() { return AppConstSpell::UserDefault_PushToken.Get(); }

std::string InstallationQuery() {
  return fmt::format("&device_id={}&channel_id={}&platform={}&push_token={}&device={}",
                     EscapeUrl(ApplicationUtilSpell::GetDeviceUniqueIdentifier()), ChannelId(),
                     ApplicationUtilSpell::GetPlatform(), EscapeUrl(PushToken()),
                     ApplicationUtilSpell::GetDevice());
}

TextPairs AddUserData() {
  TextPairs form =
      PositionFields(AppConstSpell::UserDefault_GPS_Latitude, AppConstSpell::UserDefault_GPS_Longitude);
  form.emplace_back("login_device", LoginDevice(DataConverter::TimeStampToString(
                                                    static_cast<double>(DataConverter::TimeToTimeStamp()),
                                                    "yyyy-MM-dd HH:mm:ss"),
                                                ApplicationUtilSpell::GetChannelId()));
  return form;
}

TextPairs operator+(TextPairs form, const TextPairs& more) {
  form.insert(form.end(), more.begin(), more.end());
  return form;
}

// Returns the form fields for a real name. The name is sent only together with the identity card number.
TextPairs RealName(const std::string& name, const std::string& id_Card) {
  if (name.empty() || id_Card.empty()) return {{"real_verify_ver", "1"}};
  return {{"real_verify_ver", "1"}, {"name", name}, {"id_card", id_Card}};
}

enum class Reading {
  Usual,
  TellsAll,   // if a refusal has no message, the user sees the whole reply
  AnyRecord,  // the account is returned even if the back end asks for a real name
};
void Login(std::string url, TextPairs form, Callback callback, Reading reading = Reading::Usual) {
  callback = ForgettingRefusal(AppType::Spell, std::move(callback));
  NetworkServiceSpell().PostAPI(
      std::move(url), std::move(form),
      [callback = std::move(callback), reading](const ApiReply& reply) {
        LoginResult<UserInfoPinYin> login;
        auto model = GetModel<UserInfoPinYin>(reply);
        login.isOk = static_cast<bool>(model);
        login.isRefused = model.IsRefused();
        login.msg =
            !model && model.ErrMsg.empty() && reading == Reading::TellsAll ? reply.text : model.ErrMsg;
        if (model) {
          login.realName = GetModel<RealNameInfo>(reply).Data;
          if (login.realName.need_real_verify != 1 || reading == Reading::AnyRecord)
            login.userInfo = std::move(model.Data);
        }
        callback(std::move(login));
      },
      true);
}

Callback OfKnown(Callback callback) { return KeepingRefusal(AppType::Spell, std::move(callback)); }

template <class T>
ApiCallback Flag(T callback) {
  return Typed(std::move(callback));
}

std::string UserQuery() { return "?user_id=" + EscapeUrl(MembershipPinYin.UserId()); }

}  // namespace

void UserDalSpell::GuestLoagin(std::string name, std::string id_Card, Callback callback) const {
  // A wrong identity card number is a typing mistake and says nothing about the stored login.
  if (id_Card.empty()) callback = OfKnown(std::move(callback));
  Login(Address("v1/user/login-by-guest?") + InstallationQuery().substr(1),
        AddUserData() + RealName(name, id_Card), std::move(callback));
}

void UserDalSpell::MobileLogin(std::string mobile, std::string captcha, std::string name, std::string id_Card,
                               Callback callback) const {
  if (captcha.empty() && id_Card.empty()) callback = OfKnown(std::move(callback));
  Login(Address(captcha.empty() ? "v1/user/login-by-other-app" : "v1/user/login-by-mobile"),
        AddUserData() +
            TextPairs{{"mobile", mobile},
                      {"captcha", captcha},
                      {"push_token", PushToken()},
                      {"channel_id", ChannelId()},
                      {"platform", ApplicationUtilSpell::GetPlatform()},
                      {"device_id", ApplicationUtilSpell::GetDeviceUniqueIdentifier()},
                      {"device", ApplicationUtilSpell::GetDevice()}} +
            RealName(name, id_Card),
        std::move(callback), Reading::TellsAll);
}

void UserDalSpell::OneKeyClickLogin(std::string token, Callback callback) const {
  TextPairs form = AddUserData() +
                   TextPairs{{"platform", ApplicationUtilSpell::GetPlatform()}, {"channel_id", ChannelId()}};
  if (!PushToken().empty()) form.emplace_back("push_token", PushToken());
  Login(Address("v1/user/login-by-quick-mobile"),
        form + TextPairs{{"device", ApplicationUtilSpell::GetDevice()},
                         {"device_id", ApplicationUtilSpell::GetDeviceUniqueIdentifier()},
                         {"real_verify_ver", "1"},
                         {"token", token}},
        std::move(callback));
}

void UserDalSpell::VerifyToken(std::string userId, std::string token, Callback callback) const {
  Login(Address("v1/user/verify-token") +
            Query({{"user_id", userId},
                   {"token", token},
                   {"push_token", PushToken()},
                   {"platform", ApplicationUtilSpell::GetPlatform()},
                   {"device_id", ApplicationUtilSpell::GetDeviceUniqueIdentifier()},
                   {"device", ApplicationUtilSpell::GetDevice()}}),
        AddUserData(), OfKnown(std::move(callback)), Reading::AnyRecord);
}

void UserDalSpell::ThirdLogin(std::string loginType, std::string data, Callback callback) const {
  Login(Address("v1/user/login-by-sns") + Query({{"type", loginType}}) + InstallationQuery(),
        SnsPairs(data) + AddUserData() + RealName({}, {}), std::move(callback), Reading::AnyRecord);
}

void UserDalSpell::ThirdLoginWithVerify(std::string name, std::string id_Card, std::string loginType,
                                        std::string data, Callback callback) const {
  if (HasPartnerLogin() && data == UserDefaultKey::KdvLoginData.Get())
    callback = OfKnown(std::move(callback));
  Login(Address("v1/user/login-by-sns") + Query({{"type", loginType}}) + InstallationQuery(),
        SnsPairs(data) + AddUserData() + RealName(name, id_Card), std::move(callback));
}

void UserDalSpell::CheckRealVerify(std::string name, std::string id_Card,
                                   ModelCallback<bool> callback) const {
  NetworkServiceSpell().PostAPI(
      Address("v1/user/real-verify"),
      AddUserData() + TextPairs{{"name", name}, {"id_card", id_Card}, {"user_id", MembershipPinYin.UserId()}},
      [callback = std::move(callback)](const ApiReply& reply) {
        auto checked = GetModel<RealNameInfo>(reply);
        callback({checked, checked.Data.real_verify == 1});
      });
}

void UserDalSpell::GetUserInfo(std::string userId, ModelCallback<UserDetailInfo> callback) const {
  NetworkServiceSpell().CallAPI(Address("v1/user/profile") + Query({{"user_id", userId}}),
                                Typed(std::move(callback)));
}

void UserDalSpell::UpdateUserInfo(const UserDetailInfo& userInfo,
                                  ModelCallback<UserDetailInfo> callback) const {
  NetworkServiceSpell().PostAPI(Address("v1/user/update-profile") + Query({{"user_id", userInfo.UserId}}),
                                userInfo.GetPostForm(), Typed(std::move(callback)));
}

void UserDalSpell::UploadPhoto(std::string imgPath, ModelCallback<std::string> callback) const {
  PostPhoto(NetworkServiceSpell(), Address("v1/user/update-avatar") + UserQuery(), std::move(imgPath),
            std::move(callback));
}

void UserDalSpell::GetSchoolList(std::string keyword, ModelCallback<std::vector<SchoolInfo>> callback) const {
  NetworkServiceSpell().CallAPI(Address("v1/nursery/search") + Query({{"keyword", keyword}}),
                                Typed(std::move(callback)));
}

void UserDalSpell::GetCups(ModelCallback<std::vector<UserCupInfo>> callback) const {
  NetworkServiceSpell().CallAPI(Address("v1/user/medal") + UserQuery(), Typed(std::move(callback)));
}

void UserDalSpell::GetCaptcha(std::string mobile, ModelCallback<bool> callback) const {
  NetworkServiceSpell().PostAPI(Address("v1/user/send-captcha"),
                                AddUserData() + TextPairs{{"mobile", mobile}}, Flag(std::move(callback)));
}

void UserDalSpell::GetCaptchaBinding(std::string mobile, ModelCallback<bool> callback) const {
  NetworkServiceSpell().CallAPI(
      Address("v1/user/send-captcha") + Query({{"mobile", mobile}, {"scene", "user_bind"}}),
      Flag(std::move(callback)));
}

void UserDalSpell::GetBindMobile(std::string mobile, std::string captcha,
                                 ModelCallback<bool> callback) const {
  NetworkServiceSpell().CallAPI(
      Address("v1/user/bind-mobile") +
          Query({{"mobile", mobile}, {"captcha", captcha}, {"user_id", MembershipPinYin.UserId()}}),
      Flag(std::move(callback)));
}

void UserDalSpell::BindingMobile(std::string mobile, std::string captcha,
                                 std::function<void(Binding)> callback) const {
  NetworkServiceSpell().CallAPI(
      Address("v1/user/bind-mobile") + UserQuery() +
          fmt::format("&mobile={}&captcha={}", EscapeUrl(mobile), EscapeUrl(captcha)),
      [callback = std::move(callback)](const ApiReply& reply) {
        Binding binding{OpenReply(reply), {}, {}};
        const Value& data = reply.Json()["data"];
        if (binding && !data.AsRecord()) binding = {UnreadableReply(), {}, {}};
        if (binding) {
          if (UserInfoPinYin user; ReadModel(user, data["user"])) binding.user = std::move(user);
          if (const auto* rows = data["progress"].AsList())
            for (const Value& row : *rows)
              if (StudyProgressInfoPinYin lesson; ReadModel(lesson, row))
                binding.progress.push_back(std::move(lesson));
        }
        callback(std::move(binding));
      });
}

}  // namespace sprout
