/*
 * Opens and runs the dialogs around logging in, and carries out the guest login. The functions
 * create prefabs by name, and the components further down act once their objects exist.
 * `ApplicationUtil::loginAgainType` links two of them: TellOfLogout needs the value Due, and
 * LoginAgain::Start changes it to Shown, so the notice doesn't come back. LoginAsGuest turns an
 * answer into offline play, an error message or the checks of CheckLogin.
 */
#include "accounts/login/LoginDialogs.h"

#include "accounts/AccountClient.h"
#include "accounts/KnownLogin.h"
#include "accounts/LoginQueues.h"
#include "accounts/Membership.h"
#include "accounts/consent/PlainDialogs.h"
#include "engine/device/HostDevice.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "net/ApiClient.h"
#include "platform/ApplicationUtil.h"
#include "platform/PhoneNumbers.h"
#include "platform/PreferenceKeys.h"
#include "platform/SubAppBehaviour.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {

// Keeps a second dialog from opening: if one exists, it is returned and `parent` is ignored. The
// result is null if the prefab can't be created.
Object* OpenMobileLogin(Object* parent) {
  const bool isKnowledge = ApplicationUtil::GetFromAppForPackage() == ApplicationUtil::AppKnow;
  // This name must not change, because the device sends the results of logins to the object that has it.
  const char* name = isKnowledge ? "KnowMobileLogin" : "CanvasMobileLogin";
  if (Object* open = FindObject(name)) return open;
  Object* made = Create(
      isKnowledge ? "KnowPrefabs/Login/CanvasKnowMobileLogin" : "Prefabs/Login/CanvasMobileLogin", parent);
  if (made) made->SetName(name);
  return made;
}

bool TellOfLogout() {
  const bool isDue = !Membership.IsLogin() && ApplicationUtil::loginAgainType == LoginAgainType::Due &&
                     !UserDefaultKey::MobileLoginAgain.Get().empty();
  // If the prefab can't be created, this is false as well, so that callers such as ShowLogin1 go
  // on to the login itself.
  return isDue && Create("Prefabs/Login/CanvasLoginAgain");
}

void CheckOnLogin() {
  // Creating this object again starts the login with the phone carrier again.
  if (Object* old = FindObject("LoginOneClick")) Destroy(old);
  // The name lets the next call find this object and replace it.
  if (Object* made = Create("Prefabs/Login/LoginType/LoginOneClick")) made->SetName("LoginOneClick");
}

// Opens the dialog that says that too many devices use the account. A button that switches to another account
// logs out before its action runs.
void OpenTooManyDevices(Action onSwitch, bool confirmLogsOut) {
  Object* made = Create("Prefabs/Common/KdvTooMany");
  if (!made) return;
  // Wraps an action so that the account is logged out and the stored settings are reset before it
  // runs. `then` may be empty, as for the confirm button, which needs nothing more.
  auto forgetThen = [](Action then) {
    return [then = std::move(then)] {
      Membership.Loginout();
      UserDefaultKey::v3AdEnable.Set(0);
      UserDefaultKey::ProtocolIndex.Set(1);
      if (then) then();
    };
  };
  auto* dialog = made->Get<KdvTooMany>();
  dialog->SwitchAction = forgetThen(std::move(onSwitch));
  if (confirmLogsOut) dialog->ConfirmAction = forgetThen({});
}

// Does nothing outside scenes whose names start with "LoginScene", so a guest login that is
// refused elsewhere shows just its message.
void OfferAnotherLogin() {
  if (Scenes::ActiveName().starts_with("LoginScene")) OpenMobileLogin();
}

void LoginAsGuest(bool mayBeAnother) {
  // Points to the guest login that is running. It expires when that login ends, even if the back end never
  // answers.
  static std::weak_ptr<void> running;
  if (!running.expired()) return;
  auto run = std::make_shared<char>();
  running = run;
  ShowLoading("正在加载...");
  // The callback never reads `run`, but its copy keeps `running` from expiring after this function
  // returns. Without the capture, a second tap could start another login before the answer comes.
  const auto answer = [run](const LoginResult<UserInfo>& login) {
    HideLoading();
    // Comes before the check of `userInfo`, so that an answer without a user can still lead to
    // offline play instead of an error.
    if (PlaysWithoutServer(login, AppType::Chinese)) return SuccessLogin().StartOffline();
    if (!login.userInfo) {
      if (!login.msg.empty()) ShowMsg(login.msg);
      if (login.isRefused) OfferAnotherLogin();
      return;
    }
    if (login.userInfo->IsTooManyDevice) OfferAnotherLogin();
    UserService::SetLoginType(LoginType::Guest);
    CheckLogin().Start({.LoginType = LoginType::Guest, .UserInfo = login.userInfo});
  };
  // A new guest account needs both the caller's permission and a refusal of the present one.
  // Otherwise the usual guest login runs.
  if (mayBeAnother && !RefusalOf(AppType::Chinese).empty()) UserDal().OtherGuestLogin(answer);
  else UserDal().GuestLogin(WaitBriefly<UserInfo>(AppType::Chinese, answer));
}

bool HasLearned() {
  return std::ranges::any_of(SubApps::All(),
                             [](const SubApp* app) { return BehaviourOf(app->type).HasLearned(); });
}

void TellLeavingGuest(Action then, Action cancelled) {
  std::string text =
      "这个手机号有自己的学习记录。\n游客学到的内容和金币不会带过去，会留在这台设备的游客账号里。"
      "想找回时，先退出登录，再点“先不登录，直接学”。";
  // What the guest has learned on this device's own server can't be seen on the family's server.
  if (isServerShared) text += "没加 --server 时学的，启动时不加它才能看到。";
  GameManager::Instance().ShowConfirmBox(std::move(text), std::move(then), std::move(cancelled),
                                         TextAnchor::MiddleLeft, "换账号", "取消");
}

void OfferReportCentre() {
  GameManager::Instance().ShowParentalgate([] {
    GameManager::Instance().ShowConfirmBox("此功能需打开浏览器，是否跳转浏览器打开网页？", [] {
      const Value address = Setting{"addresses.reportCentre"} + "/jb/?harm_type=18";
      HostDevice::Get().Call("OpenUrl", std::array{address});
    });
  });
}

void LoginAgain::Start() {
  ApplicationUtil::loginAgainType = LoginAgainType::Shown;
  textPhoneNum->text =
      fmt::format("账号{}已退出", ApplicationUtil::ReturnPhoneNO(UserDefaultKey::MobileLoginAgain.Get()));
}
void LoginAgain::onClickGoLogin() {
  // The parent has to be read before this object is destroyed, so that the phone dialog opens
  // under the same one.
  OpenMobileLogin(object->Parent());
  Destroy(object);
}
void LoginAgain::onClickClose() { Destroy(object); }

// The buttons come first, because adding them fills `loginListForMogile`, which is then stored,
// for example as "LoginQQ,LoginWeixin". A button added later joins the string but not the stored
// setting.
void LoginTypeBehaviour::Awake() {
  AddLoginForAndroid();
  UserDefaultKey::OtherLoginList.Set(loginListForMogile);
  CheckOnLogin();
  if (Object* dub = FindObject("AudioDub")) audioDub = dub->Get<AudioSource>();
}

void LoginTypeBehaviour::AddLoginForAndroid() {
  AddOtherLogin("LoginQQ");
  AddOtherLogin("LoginWeixin");
  const std::string channel = ReportedChannel();
  if (channel == "Corbalent") AddOtherLogin("LoginCorbalent");
  if (channel == "Fenwistor") AddOtherLogin("LoginFenwistor");
}

// The button is named after its login, because the device sends the result to the object with that
// name. If the prefab can't be created, the login isn't listed either.
Object* LoginTypeBehaviour::Add(std::string name, std::string_view place) {
  Object* button = Create("Prefabs/Login/LoginType/" + name, object->FindBelow(place));
  if (!button) return nullptr;
  button->SetName(name);
  loginListForMogile += (loginListForMogile.empty() ? "" : ",") + name;
  return button;
}
void LoginTypeBehaviour::AddOtherLogin(std::string name) { Add(std::move(name), "otherLogins"); }
void LoginTypeBehaviour::AddMainLogin(std::string name) {
  // Each new button goes to the front: adding A and then B shows B before A, while
  // `loginListForMogile` keeps the order "A,B".
  if (Object* button = Add(std::move(name), "mainLogins")) button->SetSiblingIndex(0);
}

void LoginTypeBehaviour::ClickClose() {
  if (audioDub) audioDub->Stop();
  Destroy(object);
}
void LoginTypeBehaviour::ClickMobile() {
  OpenMobileLogin();
  Destroy(object);
}

static void Glide(Object* object, Vec2 to, float time) {
  MoveTo(object, to, {.time = time, .ease = Ease::Linear});
}
// Both motions start together and take the same time, so the object reaches its full size just as
// it arrives.
static void GlideAndGrow(Object* object, Vec2 to, float time) {
  Glide(object, to, time);
  ScaleTo(object, {1, 1}, {.time = time, .ease = Ease::Linear});
}
void LoginBtnMove::Start() {
  Glide(object, {0, 2.5f}, 0.5f);
  if (Object* content = FindObject("BtnContent")) Glide(content, {0, -2.6f}, 0.5f);
}
void LoginInputMove::Start() { Glide(object, {0, 0}, 0.5f); }
void LoginBrumo::Start() { GlideAndGrow(object, {0.12f, -1.63f}, 4); }
void LoginPlane::Start() { GlideAndGrow(object, {-0.11f, -1.9f}, 1); }

DESCRIBE(LoginAgain, Alias(KnowLoginAgain), Field(textPhoneNum), Method(onClickGoLogin),
         Method(onClickClose));
DESCRIBE(LoginTypeBehaviour, Method(AddOtherLogin), Method(AddMainLogin), Method(AddLoginForIos),
         Method(ClickMobile), Method(ClickClose));
DESCRIBE(LoginBtnMove);
DESCRIBE(LoginInputMove);
DESCRIBE(LoginBrumo);
DESCRIBE(LoginPlane);

}  // namespace sprout
