#include "accounts/identity/RealNameManager.h"

#include "accounts/AccountProfile.h"
#include "accounts/consent/PlainDialogs.h"
#include "accounts/consent/SlidingDialog.h"
#include "engine/scene/Template.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextInput.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

struct RealNameProfile {
  // Which messages appear on the form's own panel: none, only the one that the name could not be verified, or
  // all. The others appear in the message box that all screens share.
  enum class Tips { None, NotVerified, All };

  const AccountProfile& backEnd;
  const char* agreement;
  Tips tips;
  float padScale;
};

namespace {

using Tips = RealNameProfile::Tips;
const RealNameProfile Literacy{AccountProfiles::Chinese, "Prefabs/Login/Protocol1", Tips::NotVerified, 0.8f};
const RealNameProfile English{AccountProfiles::English, "EnglishPrefabs/Login/Protocol1", Tips::All, 0.78f};
const RealNameProfile Math{UsualAccounts(SubApps::Math), "MathPrefabs/Login/Protocol1", Tips::None, 0.8f};

constexpr IdentityRules Rules{"请正确输入姓名！", "请正确输入18位身份证号！"};

}  // namespace

RealNameManager::RealNameManager() : RealNameManager(Literacy) {}
EnglishRealNameManager::EnglishRealNameManager() : RealNameManager(English) {}
MathRealNameManager::MathRealNameManager() : RealNameManager(Math) {}

void RealNameManager::Awake() {
  if (ApplicationUtil::IsDeviceForPad()) object->SetLocalScale(profile.padScale);
  ShowTick();
}

// ---- Messages that the form for a real name shows ----

void RealNameManager::Say(const std::string& message, Action dismissed) {
  if (profile.tips == Tips::All) ShowTip(message);
  else IdentityForm::Say(message, std::move(dismissed));
}

void RealNameManager::ShowTip(const std::string& message) {
  tips->Child(2)->Get<Text>()->text = message;
  tips->SetActive(true);
}

void RealNameManager::Pass(Passed passed) {
  tipsIndex = passed;
  Say("实名认证成功！", [self = Ref(this)] {
    if (self) self->OnTipsBtn();
  });
}

// Tells the user that the name could not be verified. If `message` is empty, a built-in text is shown.
void RealNameManager::NotVerified(const std::string& message) {
  const std::string text = message.empty() ? "真实身份验证失败" : message;
  if (profile.tips == Tips::None) Say(text);
  else ShowTip(text);
}

void RealNameManager::OnTipsBtn() {
  if (tipsIndex == Passed::Nothing) return tips->SetActive(false);
  if (tipsIndex == Passed::Login && loginCallback) loginCallback(tempIsok, tempMsg, tempInfo);
  if (tipsIndex == Passed::Verification && postCallback) postCallback();
  Destroy(object);
}

// ---- Input fields for the name and the identity card number ----

void RealNameManager::OnNameEndEdit() {
  if (Rules.AcceptsName(nameInput->text.get())) tempName = nameInput->text.get();
  else Say(Rules.noName);
}

void RealNameManager::OnNumEndEdit() {
  if (Rules.AcceptsNumber(numInput->text.get())) tempNum = numInput->text.get();
  else Say(Rules.noNumber);
}

// Returns whether both input fields still contain what was checked last. Otherwise the form would send a text
// that the user no longer sees.
bool RealNameManager::CheckInput() {
  const bool nameIsOk = !tempName.empty() && tempName == nameInput->text.get();
  const bool numIsOk = !tempNum.empty() && tempNum == numInput->text.get();
  if (!nameIsOk || !numIsOk) Say("请正确输入信息！");
  return nameIsOk && numIsOk;
}

void RealNameManager::OnConfirmBtn() {
  if (!CheckInput()) return;
  const auto answered = [this](const ApiModelInfo<RealNameInfo>& reply) {
    if (!reply) Say(reply.ErrMsg);
    else if (reply.Data.real_verify == 1) Pass(Passed::Verification);
    else NotVerified(reply.ErrMsg);
  };
  AccountClient<UserInfo>(profile.backEnd).PostRealName(tempName, tempNum, WaitThen(answered));
}

void RealNameManager::OnConfirmBtnLogin() {
  if (!CheckInput()) return;
  const auto answered = [this](const LoginResult<UserInfo>& result) {
    tempIsok = result.isOk;
    tempMsg = result.msg;
    tempInfo = result.userInfo;
    if (!result.isOk) Say(result.msg);
    else if (result.realName.real_verify == 1) Pass(Passed::Login);
    else NotVerified(result.msg);
  };
  const AccountClient<UserInfo> dal(profile.backEnd);
  if (moduleName == "login")
    dal.PostRealNameLogin(tempName, tempNum, tempMobile, tempCaptcha, WaitThen(answered));
  if (moduleName == "binding")
    dal.PostRealNameBinding(tempName, tempNum, tempMobile, tempCaptcha, tempLoginType, tempSnsInfo,
                            WaitThen(answered));
  if (moduleName == "onelogin") dal.PostRealNameOneLogin(tempToken, tempName, tempNum, WaitThen(answered));
}

// ---- The check box for the user agreement; it is already ticked if the user agreed at the first start ----

void RealNameManager::OnSelectState() { SetAgreed(UserDefaultKey::ProtocolIndex.Get() == 0); }

void RealNameManager::SetAgreed(bool agreed) {
  UserDefaultKey::ProtocolIndex.Set(agreed);
  ShowTick();
}

void RealNameManager::ShowTick() {
  protocolSelectState->SetPicture(UserDefaultKey::ProtocolIndex.Get() == 0 ? selectOff : selectOn);
}

void RealNameManager::OnProtocolBtn() {
  if (!std::exchange(isAgreementDue, true)) StartTask(FadeProtocol(0.5f));
}

Task RealNameManager::FadeProtocol(float time) {
  co_await Seconds{time};
  isAgreementDue = false;
  const auto connect = [self = Ref(this)](auto* dialog) {
    dialog->actionCancel = [self] {
      if (self) self->ProtocolWebViewClose();
    };
    dialog->actionConfirm = [self] {
      if (self) self->ProtocolWebViewConfirm();
    };
  };
  Object* made = Create(profile.agreement, object->Parent());
  if (auto* plain = made->Get<PlainDialog>()) connect(plain);
  if (auto* sliding = made->Get<SlidingDialog>()) {
    connect(sliding);
    sliding->Show();
  }
}

DESCRIBE(RealNameManager, Base(IdentityForm), Field(selectOn), Field(selectOff), Field(protocolSelectState),
         Field(tips), Field(postCallback), Field(moduleName), Method(OnNameEndEdit), Method(OnNumEndEdit),
         Method(OnSelectState), Method(OnProtocolBtn), Method(OnConfirmBtn), Method(OnConfirmBtnLogin),
         Method(OnTipsBtn), Method(OnCancelBtn));
DESCRIBE(EnglishRealNameManager, Base(RealNameManager));
DESCRIBE(MathRealNameManager, Base(RealNameManager));

}  // namespace sprout
