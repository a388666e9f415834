/*
 * Plays the device and the back end against the login buttons and watches what reaches the login
 * flow. The fixture installs itself as the LoginFlow, so a login that gets through ends in Check,
 * which keeps it in `checked`. A test sets the replies first, then sends the device's text to a
 * button and reads `checked`, which stays empty if no login was passed on.
 */
#include "accounts/login/LoginProvider.h"

#include "accounts/LoginQueues.h"
#include "accounts/Membership.h"
#include "accounts/login/LoginDialogs.h"
#include "engine/core/World.h"
#include "platform/PreferenceKeys.h"
#include "startup/login/CentreLoginFlow.h"
#include "tests/net/ApiTest.h"

namespace sprout {
namespace {

// Simulates the replies of the device and the back end to a login. `checked` receives the resulting login
// data.
class LoginProviderTest : public ApiTest, CentreLoginFlow {
 protected:
  void Check(CheckLoginData login) override { checked = std::move(login); }
  // Puts the earlier flow back, because a pointer to this fixture would dangle after the test.
  ~LoginProviderTest() override {
    LoginFlow::Use(before);
    World::Clear();
  }
  // The object and its provider share one name, which is how DeviceSays reaches the button later.
  LoginProvider* Open(const std::string& name) {
    Object* button = Object::Create(name);
    auto* provider = button->Add<LoginProvider>();
    provider->provider = name;
    return provider;
  }
  // Sends a text to a method of a named object, as the device does.
  void DeviceSays(const std::string& object, const std::string& method, const std::string& text) {
    // Forgets the previous login, so a value found afterwards comes from this text.
    checked.reset();
    SendToObject(object, method, text);
    RunFrame(0.01);
    AwaitAll();
  }
  std::optional<CheckLoginData> checked;
  // Use returns the flow that it replaces, and the destructor needs that one.
  LoginFlow* before = LoginFlow::Use(this);
};

TEST_F(LoginProviderTest, ReportsTheAnswersOfDeviceAndBackEnd) {
  replies["login-by-sns"] = replies["login-by-mobile"] = R"({"err_code":0,"data":{"user_id":7}})";
  Open("LoginQQ")->ClickLogin();
  EXPECT_EQ(device->calls.back().method, "showQQLogin");
  DeviceSays("LoginQQ", "LoginSuccess", "openid=a");
  ASSERT_TRUE(checked && checked->UserInfo);
  EXPECT_EQ(checked->UserInfo->UserId, 7);
  EXPECT_EQ(checked->LoginType, LoginType::QQ);
  EXPECT_EQ(checked->LoginSnsData, "openid=a");

  Open("LoginFenwistor");
  DeviceSays("LoginFenwistor", "FenwistorCallBack", "mobile=1,captcha=2");
  EXPECT_EQ(checked.value().LoginSnsData, "");
  // A reply that asks for a real name carries no user. The login is passed on all the same, with
  // the number and the code that the device sent.
  replies["login-by-mobile"] = R"({"err_code":0,"data":{"need_real_verify":1}})";
  DeviceSays("LoginFenwistor", "FenwistorCallBack", "mobile=1,captcha=2");
  ASSERT_TRUE(checked);
  EXPECT_TRUE(checked->NeedRealName && !checked->UserInfo);
  EXPECT_EQ(checked->Mobile + checked->Captcha, "12");

  replies["login-by-sns"] = R"({"err_code":3,"err_msg":"不行"})";
  DeviceSays("LoginQQ", "LoginSuccess", "openid=a");
  EXPECT_FALSE(checked);
}

TEST_F(LoginProviderTest, AGuestCanAlwaysTryAgain) {
  // The last reply is not even an object. Clearing `asked` in each round makes the count prove two
  // things: a second tap sends nothing, and a failure leaves the next attempt possible.
  for (const char* reply : {R"({"err_code":401})", R"({"err_code":3})", "500"}) {
    asked.clear();
    replies["login-by-guest"] = reply;
    LoginAsGuest();
    LoginAsGuest();  // a second tap on the same button
    AwaitAll();
    EXPECT_EQ(AskedFor("login-by-guest").size(), 1u) << reply;
  }
  EXPECT_FALSE(checked);
}

TEST_F(LoginProviderTest, AFormerAccountDoesNotBlockAGuest) {
  Membership.SetUserInfo({.UserId = 7, .UserToken = "t", .IsTooManyDevice = true});
  replies["login-by-guest"] = R"({"err_code":0,"data":{"user_id":8}})";
  LoginAsGuest(true);
  AwaitAll();
  EXPECT_TRUE(checked);
  EXPECT_EQ(Membership.UserId(), 7) << "known until the guest has passed the checks";
}

TEST_F(LoginProviderTest, AppleNeedsBothPartsOfItsAnswer) {
  Open("LoginApple");
  // Nothing stands before the separator &&&, so no request may go out.
  DeviceSays("LoginApple", "LoginSuccess", "&&&token");
  EXPECT_TRUE(AskedFor("login-by-apple").empty());
  replies["login-by-apple"] = R"({"err_code":0,"data":{"user_id":7}})";
  DeviceSays("LoginApple", "LoginSuccess", "user&&&token");
  EXPECT_TRUE(checked);
}

TEST_F(LoginProviderTest, TheAnswerOfAPartnersTabletIsStoredForOtherSubApps) {
  device->answers["GetUmConfigTag"] = "CorbalentZx";
  Open("LoginCorbalent");
  // The device's text is kept even if the back end refuses the login, but IsKdvLogin becomes 1
  // only after an accepted one.
  replies["login-by-sns"] = R"({"err_code":3})";
  DeviceSays("LoginCorbalent", "LoginCorbalentCallBack", "uid=a");
  EXPECT_EQ(UserDefaultKey::KdvLoginData.Get(), "uid=a");
  EXPECT_EQ(UserDefaultKey::IsKdvLogin.Get(), 0);
  replies["login-by-sns"] = R"({"err_code":0,"data":{"user_id":7}})";
  DeviceSays("LoginCorbalent", "LoginCorbalentCallBack", "uid=a");
  EXPECT_EQ(UserDefaultKey::IsKdvLogin.Get(), 1);
  EXPECT_TRUE(checked);

  // The login dialog closes before the back end's reply arrives.
  checked.reset();
  // Sent directly, because DeviceSays would wait for the reply before the world could be cleared.
  SendToObject("LoginCorbalent", "LoginCorbalentCallBack", "uid=a");
  RunFrame(0.01);
  World::Clear();
  AwaitAll();
  EXPECT_TRUE(checked);
}

TEST_F(LoginProviderTest, AsksTheCarrierOnlyIfThereIsOne) {
  Open("LoginOneClick");
  RunFrame(0.01);
  EXPECT_EQ(device->calls.back().method, "CheckEnvAvailable");
  World::Clear();
  // Has to be set before the button opens, since the provider asks the device within its first
  // frame.
  device->answers["CheckEnvAvailable"] = true;
  Open("LoginOneClick");
  RunFrame(0.01);
  EXPECT_EQ(device->calls.back().method, "GetOneLoginToken");
}

}  // namespace
}  // namespace sprout
