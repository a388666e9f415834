// Rows of the developers' menu for forms that ask for a phone number or a real name, and for screens on which
// parents free disk space. The login forms ask for a real name only if the setting "ask_identity" of the
// literacy back end is 1.
#include "accounts/LoginQueues.h"
#include "accounts/binding/BindingPhone.h"
#include "accounts/binding/MobileBinding.h"
#include "accounts/identity/RealNameManager.h"
#include "developer/MakersMenu.h"
#include "pinyin/account/SettingVerify.h"
#include "settings/storage/FullDisk.h"
#include "ui/Say.h"
#include "ui/SwitchTo.h"

namespace sprout {
namespace {

constexpr const char* Provider = "openid=makers";

// Switches the sub-app before the form exists, so that the form starts in the right one. The form
// is placed under the object "Canvas" of the open scene and returned, so that callers can fill in
// its fields.
Object* Open(std::string_view path, AppType app) {
  SwitchTo(app);
  return Create(path, FindObject("Canvas"));
}

// Delays Open until the row is pressed. The path is held as a copy, because the argument is gone
// by then.
Action Opens(std::string path, AppType app = AppType::Chinese) {
  return [=] { Open(path, app); };
}

// Two forms in a row: the hint opens first, and its actionGoBind opens the form for the binding
// itself.
void OpenHint() {
  Open("Prefabs/Vip/BindngPhoneHint", AppType::Chinese)->Get<BindngPhoneHint>()->actionGoBind =
      Opens("Prefabs/Vip/BindngPhone");
}

// Starts the login queue with a state written by hand in which NeedMobileBinding is already set,
// so that the step for the phone number can be seen without a back end that asks for it.
void BindDuringLogin() {
  CheckLogin().Start({.LoginType = LoginType::QQ, .LoginSnsData = Provider, .NeedMobileBinding = true});
}

// Works like BindDuringLogin, but the flag asks for the real name, and the login type is Mobile.
void IdentifyAfterOneClick() {
  CheckLogin().Start({.LoginType = LoginType::Mobile, .LoginSnsData = "carrier", .NeedRealName = true});
}

// Opens a form for a real name and sets what all logins share: the mode and the callback for the
// result. Callers then add what their kind of login has gathered, either number and code or a
// token.
RealNameManager& OpenLogin(std::string_view path, AppType app, std::string mode) {
  auto& form = *Open(path, app)->Get<RealNameManager>();
  form.moduleName = std::move(mode);
  form.loginCallback = [](bool, std::string msg, std::optional<UserInfo> user) {
    // The account decides what is shown, not the flag in the first argument: without an account,
    // the message appears instead.
    ShowMsg(user ? fmt::format("Logged in: {}", user->UserId) : msg);
  };
  return form;
}

// Opens the form that asks for a real name, a phone number and the code from a text message, as a login with
// a phone number does.
Action OpensPhoneLogin(AppType app, std::string mode) {
  // Mathematics has a form of its own, and every other sub-app gets the common one. The pointer
  // refers to a string literal, so the copies of it in the lambdas stay valid.
  const char* path =
      app == AppType::Math ? "MathPrefabs/RealName/realNameLogin" : "Prefabs/RealName/realNamePrefabsLogin";
  return [=] {
    auto* phone = Create("Prefabs/Login/CanvasMobileBinding")->Get<MobileBinding>();
    // The first form collects the number and the code. When it reports that a real name is needed,
    // the second form opens and receives both, so the parent does not have to type them again.
    phone->NeedReadNameCallback = [=](std::string mobile, std::string captcha) {
      RealNameManager& form = OpenLogin(path, app, mode);
      form.tempMobile = std::move(mobile);
      form.tempCaptcha = std::move(captcha);
      form.tempLoginType = LoginType::WeiXin;
      form.tempSnsInfo = Provider;
      // The first form goes last, because it holds this callback, and the captured path, app and
      // mode are needed until the second form is filled in.
      Destroy(phone->object);
    };
  };
}

// A one-click login has neither number nor code, so the form gets only a token here.
void OpenEnglishOneClick() {
  OpenLogin("EnglishPrefabs/RealName/realNamePrefabsLogin", AppType::English, "onelogin").tempToken =
      "makers";
}

// Both kinds of pinyin login use the same form and differ only in isOneKeyLogin. The callback
// greets with the name and ignores its second argument.
Action OpensLoginVerify(bool isOneKeyLogin) {
  return [=] {
    auto* form = Open("Prefabs/Login/LoginVerify", AppType::Spell)->Get<LoginVerify>();
    form->isOneKeyLogin = isOneKeyLogin;
    form->VerifyCallback = [](std::string name, std::string) { ShowMsg("Hello " + name); };
  };
}

const MakersPage forms("Forms",
                       {
                           {"Binding hint", OpenHint, "The binding shows the account's number itself"},
                           {"Knowledge binding", Opens("KnowPrefabs/Vip/BindngPhone", AppType::Knowledge)},
                           {"Binding for the store", Opens("Prefabs/Vip/SpellBindngPhoneHint")},
                           {"Binding for the partner", Opens("Prefabs/Vip/BindngPhoneGuessVivo")},
                           {"Binding at login", BindDuringLogin,
                            "No back end asks for a number after a login"},
                           {"Pinyin binding", Opens("Prefabs/Setting/PanelBindMobile", AppType::Spell),
                            "Pinyin's parents' page opens the common dialog"},
                           {"Pinyin service", Opens("Prefabs/Setting/SettingWebServiceSpell", AppType::Spell),
                            "The common customer service does its job"},
                           {"Literacy storage", Opens("Prefabs/Setting/cacheManager"),
                            "The parents' page opens CacheCleanDialog"},
                           {"Full disk", [] { OpenStorage(); }, "It takes a full disk"},
                       });

// The login and binding rows of a sub-app open the same pair of forms and differ only in the mode
// that ends up in moduleName. "English one click" has a form from the English folder, while the
// other two English logins use the common one.
const MakersPage identity(
    "Identity",
    {
        {"Literacy", Opens("Prefabs/RealName/realNamePrefabs")},
        {"One click at login", IdentifyAfterOneClick},
        {"English account", Opens("EnglishPrefabs/RealName/realNamePrefabs", AppType::English)},
        {"English login", OpensPhoneLogin(AppType::English, "login")},
        {"English binding", OpensPhoneLogin(AppType::English, "binding"),
         "The back end never asks for a number here"},
        {"English one click", OpenEnglishOneClick},
        {"Math login", OpensPhoneLogin(AppType::Math, "login"), "Mathematics has no login of its own"},
        {"Math binding", OpensPhoneLogin(AppType::Math, "binding"), "Mathematics has no login of its own"},
        {"Pinyin login", OpensLoginVerify(false), "Pinyin asks for a name in its parents' page"},
        {"Pinyin one click", OpensLoginVerify(true), "Pinyin asks for a name in its parents' page"},
    });

}  // namespace
}  // namespace sprout
