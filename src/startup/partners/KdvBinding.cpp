// "KdvBindScene", on the partner's tablet: binds a phone number, or logs in with the tablet's own account.
// That account then is the whole application's, and the place from which the parents came is entered anew.
#include "accounts/Membership.h"
#include "accounts/binding/AlreadyBoundDialog.h"
#include "accounts/binding/BindingDal.h"
#include "accounts/binding/MobileBinding.h"
#include "accounts/login/CaptchaButton.h"
#include "engine/device/HostDevice.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/TextInput.h"
#include "literacy/login/LiteracyLogin.h"
#include "navigation/SubAppEntry.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/PhoneNumbers.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

constexpr const char* SceneName = "KdvBindScene";

GameManager& Ui() { return GameManager::Instance(); }
void OpenHome() { Scenes::Load(ApplicationUtil::GetMainSceneName()); }

// `isKdv`: it is the tablet's account.
void KdvSuccess(const UserInfo& userInfo, bool isKdv) {
  const bool cameFromHome = Scenes::IsLoaded("MainNewSceneKDV");
  const std::string partnerData = UserDefaultKey::KdvLoginData.Get();  // the log-out clears it
  ApplicationUtil::LoginOutMember();
  PackageSceneHelper::KdvBindBackScene(true, SceneName);
  Membership.SetUserInfo(userInfo);
  if (isKdv) {
    UserDefaultKey::IsKdvLogin.Set(1);
    UserDefaultKey::KdvLoginData.Set(partnerData);  // the sub-app logs in with it at once
  }
  if (cameFromHome) return OpenHome();
  const AppType app = LevelSceneHelper::appType;
  if (app == AppType::Chinese) return ChineseMergeManagerKdv::getInstance().StartByKdv(userInfo, OpenHome);
  EnterSubApp(app, {.failed = [](const std::string& message) {
                if (message.empty()) OpenHome();
                else Ui().ShowMsg(message, OpenHome);
              }});
}

void GetUserInfo(std::string mobile) {
  UserDal().MobileLoginByOther(mobile, [mobile](LoginResult<UserInfo> login) {
    Ui().HideLoading();
    if (login.isOk && login.userInfo) return KdvSuccess(*login.userInfo, false);
    Ui().ShowConfirmBox("绑定成功，但获取用户信息时失败:" + login.msg + "，点击重新获取用户信息",
                        [mobile] { GetUserInfo(mobile); });
  });
}

}  // namespace

class KdvBinding : public Component {
 public:
  void Awake() override {
    btnVerify->request = BindingDal::GetCaptchaBinding;
    const std::string refused = std::exchange(ApplicationUtil::alreadyBoundPhoneNum, {});
    inputMobile->text = refused.empty() ? UserDefaultKey::MobileLoginAgain.Get() : refused;
    if (ApplicationUtil::IsDeviceForPad()) object->Get<Canvas>()->match = 0.36f;
  }
  void Start() override { CheckInput(); }

  void MobileValueChange() { CheckInput(); }
  void CaptchaValueChange() { CheckInput(); }
  void onClickCaptcha() { btnVerify->onClickCaptcha(); }
  static constexpr auto CheckLogin = MobileBinding::CheckLogin;

  void CheckInput() {
    const bool isFilled = !inputMobile->text.get().empty() && !inputCaptcha->text.get().empty();
    btnLogin->interactable = isFilled;
    imgLogin->SetPicture(isFilled ? sLoginOn : sLoginOff);
    textLogin->color = isFilled ? Color{180 / 255.f, 92 / 255.f, 26 / 255.f, 1}
                                : Color{123 / 255.f, 119 / 255.f, 108 / 255.f, 1};
  }

  void onMobileBinding() {
    const std::string mobile = inputMobile->text, captcha = inputCaptcha->text;
    if (!ApplicationUtil::IsValidPhoneNumber(mobile)) return Ui().ShowMsg("请输入正确的手机号码");
    if (!ApplicationUtil::IsValidCodeNumber(captcha)) return Ui().ShowMsg("请输入四位数字验证码");
    Ui().ShowLoading("正在绑定...");
    BindingDal::GetBindMobile(mobile, captcha, [screen = Ref(object), mobile](ApiBoolValueInfo bound) {
      if (bound) {
        UserDefaultKey::Mobile.Set(mobile);
        UserDefaultKey::MobileLoginAgain.Set(mobile);
        return GetUserInfo(mobile);
      }
      Ui().HideLoading();
      if (bound.BusinsessCode == BindingDal::AlreadyBound && screen)
        AlreadyBoundDialog::Show(screen, mobile, bound.ErrMsg);
      else Ui().ShowMsg(bound.ErrMsg.empty() ? "绑定失败" : bound.ErrMsg);
    });
  }

  void ClickLogin() { HostDevice::Ask("getSerrinUserData", {"2"}); }

  void LoginCorbalentCallBack(std::string data) {
    Ui().ShowLoading("正在澜栖堂登录");
    UserDal().CorBalEntLogin(data, [data](LoginResult<UserInfo> login) {
      UserDefaultKey::KdvLoginData.Set(data);
      Ui().HideLoading();
      if (login.isOk && login.userInfo) KdvSuccess(*login.userInfo, true);
      else if (!login.msg.empty()) Ui().ShowMsg(login.msg);
    });
  }
  void LoginCorbalentFail(std::string msg) { Ui().ShowMsg("澜栖堂登录失败，错误信息：" + msg); }

  void onCloseMobileBinding() { PackageSceneHelper::KdvBindBackScene(false, SceneName); }

 private:
  DESCRIBED;
  Ref<CaptchaButton> btnVerify;
  Ref<TextInput> inputCaptcha, inputMobile;
  Ref<Button> btnLogin;
  Ref<Image> imgLogin;
  Ref<Text> textLogin;
  Asset<Picture> sLoginOn, sLoginOff;
};

DESCRIBE(KdvBinding, Field(btnVerify), Field(inputCaptcha), Field(inputMobile), Field(btnLogin),
         Field(imgLogin), Field(textLogin), Field(sLoginOn), Field(sLoginOff), Method(MobileValueChange),
         Method(CaptchaValueChange), Method(onClickCaptcha), Method(onMobileBinding), Method(ClickLogin),
         Method(LoginCorbalentCallBack), Method(LoginCorbalentFail), Method(onCloseMobileBinding));

}  // namespace sprout
