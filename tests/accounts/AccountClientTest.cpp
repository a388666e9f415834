#include "accounts/AccountClient.h"
#include "accounts/KnownLogin.h"

#include "accounts/LoginQueues.h"
#include "accounts/Membership.h"
#include "accounts/UserDalSpell.h"
#include "engine/core/Clock.h"
#include "platform/ApplicationUtil.h"
#include "platform/Encryption.h"
#include "platform/PreferenceKeys.h"
#include "startup/login/CentreLoginFlow.h"
#include "tests/net/ApiTest.h"

namespace sprout {
namespace {

constexpr auto Ignore = [](auto&&...) {};

class AccountClientTest : public ApiTest {
 protected:
  ~AccountClientTest() override { MembershipPinYin = {}; }

  // The names of the fields that a login request sends, in their order and without the values. "…" stands for
  // the fields that every login has.
  std::string FieldsOf(std::function<void()> request) {
    asked.clear();
    request();
    AwaitAll();
    std::erase_if(asked, [](auto& one) { return one.path.ends_with("ssl-public-key"); });
    EXPECT_EQ(asked.size(), 1u);
    std::string names, body = asked[0].body;
    for (size_t at = 0; at < body.size();) {
      size_t end = std::min(body.find('&', at), body.size()), equals = body.find('=', at);
      names += (names.empty() ? "" : " ") + body.substr(at, equals - at);
      at = end + 1;
    }
    for (const char* common : {"platform channel_id push_token device device_id login_device",
                               "platform channel_id device device_id push_token login_device",
                               "platform channel_id device device_id login_device", "login_device"})
      if (size_t at = names.find(common); at != names.npos) return names.replace(at, strlen(common), "…");
    return names;
  }
  template <class Info, class Request>
  LoginResult<Info> Login(Request request) {
    std::optional<LoginResult<Info>> result;
    request([&](LoginResult<Info> given) { result = std::move(given); });
    AwaitAll();
    EXPECT_TRUE(result);
    return result.value_or(LoginResult<Info>());
  }
  static std::string Sealed(std::string data, int64_t age = 0) {
    data.insert(1, fmt::format(R"("response_time":{},)", ApplicationUtil::ServerTime() - age));
    return fmt::format(R"({{"err_code":0,"data":"{}"}})",
                       ApplicationUtil::AESEncrypt(fmt::format(R"({{"err_code":0,"data":{}}})", data)));
  }
};

TEST_F(AccountClientTest, SendsTheFieldsOfEachBackEndInTheirOrder) {
  UserDefaultKey::PushToken.Set("push");
  const std::string sns = "openid=a1,,uid=x=y,bad";
  const struct {
    std::function<void()> request;
    std::string path, fields;
  } cases[] = {
      {[] { UserDal().GuestLogin(Ignore); }, "by-guest", "…"},
      {[] { KnowledgeUserDal().GuestLogin(Ignore); }, "by-guest", "…"},
      {[] { MathUserDal().GuestLogin(Ignore, "p"); }, "by-guest", "… push_token"},
      {[] { UserDal().MobileLogin("1", "2", Ignore); }, "by-mobile", "… mobile captcha real_verify_ver"},
      {[] { KnowledgeUserDal().MobileLogin("1", "2", Ignore); }, "by-mobile", "… mobile captcha"},
      {[] { UserDal().MobileLoginByOther("1", Ignore); }, "other-app", "… mobile sns_type real_verify_ver"},
      {[] { EnglishUserDal().MobileLoginByOther("1", Ignore, LoginType::Mobile, "p"); }, "other-app",
       "… mobile real_verify_ver push_token"},
      {[] { KnowledgeUserDal().MobileLoginByOther("1", Ignore); }, "other-app", "… mobile real_verify_ver"},
      {[] { KnowledgeUserDal().VerifyToken(1, "t", Ignore); }, "other-app", "… user_id token ver"},
      {[] { MathUserDal().VerifyToken(1, "t", Ignore); }, "verify-token", "… user_id token ver"},
      {[&] { UserDal().QQLogin(sns, Ignore); }, "by-sns", "openid uid … sns_type"},
      {[&] { MathUserDal().MobileBinding("1", "2", LoginType::QQ, sns, Ignore, "p"); }, "by-mobile",
       "… mobile captcha sns_type real_verify_ver push_token openid uid"},
      {[&] { MathUserDal().CorbalentLogin(sns, Ignore, "p"); }, "by-mobile",
       "… openid uid real_verify_ver push_token"},
      {[] { UserDal().BindingReadNameForMobile("n", "i", "", "2", LoginType::Apple, "", Ignore); },
       "by-mobile", "… captcha real_verify_ver name id_card"},
      {[] { EnglishUserDal().PostRealNameBinding("n", "i", "", "2", LoginType::Apple, "", Ignore); },
       "by-mobile", "… mobile captcha real_verify_ver name id_card sns_type"},
      {[] { UserDalSpell().MobileLogin("1", "", "n", "", Ignore); }, "other-app",
       "… mobile captcha push_token channel_id platform device_id device real_verify_ver"},
      {[&] { UserDalSpell().CorBalEntLogin("n", "i", sns, Ignore); }, "by-sns",
       "openid uid … real_verify_ver name id_card"},
  };
  for (auto& [request, path, fields] : cases) {
    EXPECT_EQ(FieldsOf(request), fields) << path;
    EXPECT_TRUE(asked[0].path.ends_with(path)) << asked[0].path;
  }
  FieldsOf([&] { UserDal().QQLogin(sns, Ignore); });
  EXPECT_TRUE(asked[0].body.starts_with("openid=a1&uid=x&")) << asked[0].body;
  UserDefaultKey::GPS_Longitude.Set(120.5f);
  FieldsOf([] { UserDal().GuestLogin(Ignore); });
  EXPECT_NE(asked[0].body.find("&lat=0&lng=120.5&"), std::string::npos) << asked[0].body;
}

TEST_F(AccountClientTest, ReadsTheRepliesToLogins) {
  replies["by-guest"] = Sealed(R"({"user_id":7,"user_token":"t"})");
  auto guest = [](auto callback) { UserDal().GuestLogin(callback); };
  EXPECT_EQ(Login<UserInfo>(guest).userInfo.value().UserId, 7);
  EXPECT_EQ(Login<KnowledgeUserInfo>([](auto c) { KnowledgeUserDal().GuestLogin(c); }).userInfo->UserId, 7);
  EXPECT_EQ(
      Login<UserInfoPinYin>([](auto c) { UserDalSpell().GuestLoagin("", "", c); }).userInfo.value().UserId,
      "7");

  replies["by-guest"] = Sealed(R"({"user_id":7})", 86401 + 5);
  EXPECT_EQ(Login<UserInfo>(guest).msg, ApplicationUtil::DecryptErrorMsg);
  replies["by-guest"] = R"({"err_code":3,"err_msg":"不行"})";
  EXPECT_EQ(Login<UserInfo>(guest).msg, "不行");
  replies["by-guest"] = "500";
  auto lost = Login<UserInfo>(guest);
  EXPECT_FALSE(lost.isOk || lost.userInfo || lost.msg.empty());
}

// If an account still needs a real name, the literacy back end says so in an encrypted reply, the other back
// ends in a plain one.
TEST_F(AccountClientTest, ReportsThatARealNameIsNeeded) {
  auto chinese = [](auto c) { UserDal().MobileLogin("13800000000", "1234", c); };
  auto math = [](auto c) { MathUserDal().CorbalentLogin("mobile=13800000000,captcha=1234", c); };
  replies["by-mobile"] = Sealed(R"({"need_real_verify":1})");
  EXPECT_TRUE(Login<UserInfo>(chinese).NeedsRealName());
  EXPECT_TRUE(Login<UserInfo>(math).userInfo);
  replies["by-mobile"] = R"({"err_code":0,"data":{"need_real_verify":1}})";
  auto asked = Login<UserInfo>(math);
  EXPECT_TRUE(asked.NeedsRealName());
  EXPECT_EQ(asked.mobile + asked.captcha, "138000000001234");
}

TEST_F(AccountClientTest, AnInvalidLiteracyLoginEndsAllLogins) {
  struct : CentreLoginFlow {
    void StopActivities() override { ++stops; }
    int stops = 0;
  } flow;
  LoginFlow* before = LoginFlow::Use(&flow);
  UserInfo info;
  info.UserId = 7;
  info.UserToken = "t";
  Membership.SetUserInfo(info);
  MathMembership.SetUserInfo(info);
  replies["verify-token"] = R"({"err_code":401,"err_msg":"登录已失效"})";
  EXPECT_EQ(Login<UserInfo>([](auto c) { MathUserDal().VerifyToken(7, "t", c); }).msg, "登录已失效");
  EXPECT_TRUE(MathMembership.IsLogin());
  EXPECT_EQ(flow.stops, 0);

  bool called = false;
  UserDal().VerifyToken(7, "t", [&](auto) { called = true; });
  AwaitAll();
  LoginFlow::Use(before);
  EXPECT_FALSE(called || Membership.IsLogin() || MathMembership.IsLogin());
  EXPECT_EQ(UserDefaultKey::ProtocolIndex.Get(), 1);
  EXPECT_EQ(flow.stops, 1);
}

TEST_F(AccountClientTest, RemembersThatTheStoredLoginWasRefused) {
  UserInfo info;
  info.UserId = 7;
  info.UserToken = "t";
  MathMembership.SetUserInfo(info);
  AppConstSpell::UserDefault_UserToken.Set("t");
  replies = {{"verify-token", R"({"err_code":401,"err_msg":"no"})"},
             {"by-guest", R"({"err_code":422,"err_msg":"wrong name"})"},
             {"by-mobile", R"({"err_code":422,"err_msg":"wrong code"})"}};
  Login<UserInfo>([](auto c) { MathUserDal().MobileLogin("13800000000", "1234", c); });
  EXPECT_EQ(RefusalOf(AppType::Math), "") << "a wrong code says nothing about the stored login";
  Login<UserInfo>([](auto c) { MathUserDal().VerifyToken(7, "t", c); });
  EXPECT_EQ(RefusalOf(AppType::Math), "no");
  Login<UserInfoPinYin>([](auto c) { UserDalSpell().GuestLoagin("n", "typed wrong", c); });
  EXPECT_EQ(RefusalOf(AppType::Spell), "");
  Login<UserInfoPinYin>([](auto c) { UserDalSpell().GuestLoagin("", "", c); });
  EXPECT_EQ(RefusalOf(AppType::Spell), "wrong name");
}

TEST_F(AccountClientTest, ReportsToAdvertisersOnlyWithConsentAndIdentifier) {
  int told = 0;
  auto count = [&](bool ok) { told += ok; };
  UserDal().OppoActivate("1", "before the consent", count);
  UserDefaultKey::ProtocolIndex.Set(1);
  UserDal().OppoActivate("3", "00000000-0000-0000-0000-000000000000", count);
  UserDal().OppoActivate("3", "", count);
  AwaitAll();
  EXPECT_TRUE(AskedFor("event").empty());

  UserDal().OppoActivate("2", "abc", count);
  AwaitAll();
  EXPECT_EQ(UserDefaultKey::IsOppoSuccess.Get(), 0);
  UserDal().OppoActivate("3", "abc", count);
  UserDal().OppoOcpcActivate("1", "abc", count);
  AwaitAll();
  EXPECT_EQ(UserDefaultKey::IsOppoSuccess.Get(), 1);
  EXPECT_EQ(told, 3);
  EXPECT_NE(AskedFor("oppo-ad/event")[0].target.find("?type=2&oaid=abc&user_id=0&"), std::string::npos);
  EXPECT_EQ(AskedFor("oppo-flow-ad/event")[0].target.find("user_id"), std::string::npos);

  replies["event"] = R"({"err_code":1})";
  UserDal().VivoActivate("3", "abc", count);
  AwaitAll();
  EXPECT_EQ(UserDefaultKey::IsVivoSuccess.Get(), 0);
  EXPECT_EQ(told, 3);
}

TEST_F(AccountClientTest, UploadsAPortraitOrReportsWhyNot) {
  std::optional<ApiStringValueInfo> sent;
  auto send = [&](std::string path) {
    sent.reset();
    UserDal().UploadPhoto(path, [&](auto given) { sent = std::move(given); });
    EXPECT_TRUE(Await([&] { return sent.has_value(); }));
  };
  folder.Put("me.png", "picture");
  replies["update-avatar"] = R"({"err_code":0,"data":"https://there/me.png"})";
  send(folder / "me.png");
  EXPECT_EQ(sent->Data, "https://there/me.png");
  EXPECT_TRUE(AskedFor("update-avatar")[0].Header("Content-Type").starts_with("multipart/form-data"));
  send(folder / "nobody.png");
  EXPECT_FALSE(*sent);
  EXPECT_FALSE(sent->ErrMsg.empty());
}

}  // namespace
}  // namespace sprout
