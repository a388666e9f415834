// The scene "KdvBindScene" on tablets whose manufacturer has its own accounts. Parents can bind a phone
// number there, or log in with the manufacturer's account. All sub-apps then use that account, and the screen
// from which the parents came opens again.
#include "accounts/Membership.h"
#include "accounts/binding/AlreadyBoundDialog.h"
#include "accounts/binding/BindingDal.h"
#include "accounts/binding/MobileBinding.h"
#include "accounts/login/CaptchaButton.h"
#include "accounts/login/LoginProvider.h"
#include "engine/device/HostDevice.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/TextInput.h"
#include "literacy/login/LiteracyLogin.h"
#include "navigation/SubAppEntry.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {
namespace {

constexpr const char* SceneName = "KdvBindScene";

void OpenHome() { Scenes::Load(ApplicationUtil::GetMainSceneName()); }

// Uses the new account in all sub-apps. `isKdv` is true for an account of the tablet's manufacturer, and
// false for a phone number.
void KdvSuccess(const UserInfo& userInfo, bool isKdv) {
  const bool cameFromHome = Scenes::IsLoaded("MainNewSceneKDV");
  // Keeps the login data of the tablet's manufacturer, because the logout below deletes it.
  const std::string partnerData = UserDefaultKey::KdvLoginData.Get();
  ApplicationUtil::LoginOutMember();
  PackageSceneHelper::KdvBindBackScene(true, SceneName);
  Membership.SetUserInfo(userInfo);
  if (isKdv) {
    UserDefaultKey::IsKdvLogin.Set(1);
    UserDefaultKey::KdvLoginData.Set(partnerData);  // the sub-app that opens next logs in with this data
  }
  if (cameFromHome) return OpenHome();
  const AppType app = LevelSceneHelper::appType;
  if (app == AppType::Chinese) return ChineseMergeManagerKdv::getInstance().StartByKdv(userInfo, OpenHome);
  EnterSubApp(app, {.failed = [](const std::string& message) {
                if (message.empty()) OpenHome();
                else ShowMsg(message, OpenHome);
              }});
}

void GetUserInfo(std::string mobile) {
  UserDal().MobileLoginByOther(mobile, [mobile](LoginResult<UserInfo> login) {
    HideLoading();
    if (login.isOk && login.userInfo) return KdvSuccess(*login.userInfo, false);
    GameManager::Instance().ShowConfirmBox(
        "绑定成功，但获取用户信息时失败:" + login.msg + "，点击重新获取用户信息",
        [mobile] { GetUserInfo(mobile); });
  });
}

}  // namespace

class KdvBinding : public PhoneLoginForm {
 public:
  void Awake() override {
    PhoneLoginForm::Awake();
    Captcha().request = BindingDal::GetCaptchaBinding;
    if (ApplicationUtil::IsDeviceForPad()) object->Get<Canvas>()->match = 0.36f;
  }
  void Start() override { CheckInput(); }

  static constexpr auto CheckLogin = MobileBinding::CheckLogin;

  void onMobileBinding() {
    if (!CheckNumberAndCode()) return;
    const std::string mobile = inputMobile->text, captcha = inputCaptcha->text;
    ShowLoading("正在绑定...");
    BindingDal::GetBindMobile(mobile, captcha, [screen = Ref(object), mobile](ApiBoolValueInfo bound) {
      if (bound) {
        UserDefaultKey::Mobile.Set(mobile);
        UserDefaultKey::MobileLoginAgain.Set(mobile);
        return GetUserInfo(mobile);
      }
      HideLoading();
      if (bound.BusinsessCode == BindingDal::AlreadyBound && screen)
        AlreadyBoundDialog::Show(screen, mobile, bound.ErrMsg);
      else ShowMsg(bound.ErrMsg.empty() ? "绑定失败" : bound.ErrMsg);
    });
  }

  void ClickLogin() { HostDevice::Ask("getSerrinUserData", {"2"}); }

  void LoginCorbalentCallBack(std::string data) {
    ShowLoading(TextsOf(LoginType::corbalent).loading);
    UserDal().CorBalEntLogin(data, [data](LoginResult<UserInfo> login) {
      UserDefaultKey::KdvLoginData.Set(data);
      HideLoading();
      if (login.isOk && login.userInfo) KdvSuccess(*login.userInfo, true);
      else if (!login.msg.empty()) ShowMsg(login.msg);
    });
  }
  void LoginCorbalentFail(std::string msg) { ShowMsg(TextsOf(LoginType::corbalent).failed + msg); }

  void onCloseMobileBinding() { PackageSceneHelper::KdvBindBackScene(false, SceneName); }
};

DESCRIBE(KdvBinding, Base(PhoneLoginForm), Method(onMobileBinding), Method(ClickLogin),
         Method(LoginCorbalentCallBack), Method(LoginCorbalentFail), Method(onCloseMobileBinding));

}  // namespace sprout
