#include "math/parents/MathRealNameManager.h"

#include "accounts/consent/SlidingDialog.h"
#include "platform/ApplicationUtil.h"
#include "ui/GameManager.h"

namespace sprout {

void MathRealNameManager::Awake() {
  if (ApplicationUtil::IsDeviceForPad()) object->SetLocalScale({0.8f, 0.8f, 1});
  ShowTick();
}

void MathRealNameManager::Tell(Passed passed, const std::string& failure) {
  tipsIndex = passed;
  confirmBtn->SetActive(passed == Passed::Nothing);
  tipsBtn->SetActive(passed != Passed::Nothing);
  GameManager::Instance().ShowMsg(passed == Passed::Nothing ? failure : "实名认证成功！");
}

void MathRealNameManager::OnNameEndEdit() {
  tempName = nameInput->text.get();
  if (tempName.empty()) Tell(Passed::Nothing, "请正确输入姓名！");
}

void MathRealNameManager::OnNumEndEdit() {
  const std::string& typed = numInput->text.get();
  const auto characters = std::ranges::count_if(typed, [](char byte) { return (byte & 0xC0) != 0x80; });
  tempNum = characters == 18 ? typed : "";
  if (tempNum.empty()) Tell(Passed::Nothing, "请正确输入18位身份证号！");
}

void MathRealNameManager::OnSelectState() { SetAgreed(UserDefaultKey::ProtocolIndex.Get() == 0); }

void MathRealNameManager::SetAgreed(bool agreed) {
  UserDefaultKey::ProtocolIndex.Set(agreed);
  ShowTick();
}

void MathRealNameManager::ShowTick() {
  selectOn->SetActive(UserDefaultKey::ProtocolIndex.Get() == 1);
  selectOff->SetActive(!selectOn->IsActiveItself());
}

void MathRealNameManager::OnProtocolBtn() {
  if (std::exchange(isAgreementDue, true)) return;
  After(0.5, [this] { ShowAgreement(); }, this);
}

void MathRealNameManager::ShowAgreement() {
  isAgreementDue = false;
  auto* dialog = Create("MathPrefabs/Login/Protocol1", object->Parent())->Get<ProtocolOne>();
  dialog->actionCancel = [self = Ref(this)] {
    if (self) self->ProtocolWebViewClose();
  };
  dialog->actionConfirm = [self = Ref(this)] {
    if (self) self->ProtocolWebViewConfirm();
  };
  dialog->Show();
}

bool MathRealNameManager::CheckInput() {
  if (!tempName.empty() && !tempNum.empty()) return true;
  Tell(Passed::Nothing, "请正确输入信息！");
  return false;
}

void MathRealNameManager::OnConfirmBtn() {
  if (!CheckInput()) return;
  MathUserDal().PostRealName(tempName, tempNum, [self = Ref(this)](ApiModelInfo<RealNameInfo> reply) {
    if (self)
      self->Tell(reply && reply.Data.real_verify == 1 ? Passed::Verification : Passed::Nothing, reply.ErrMsg);
  });
}

void MathRealNameManager::OnConfirmBtnLogin() {
  if (!CheckInput()) return;
  const auto answered = [self = Ref(this)](LoginResult<UserInfo> result) {
    if (!self) return;
    self->login = result;
    self->Tell(result.isOk && result.realName.real_verify == 1 ? Passed::Login : Passed::Nothing, result.msg);
  };
  const MathUserDal dal;
  if (moduleName == "login") dal.PostRealNameLogin(tempName, tempNum, tempMobile, tempCaptcha, answered);
  if (moduleName == "onelogin") dal.PostRealNameOneLogin(tempToken, tempName, tempNum, answered);
  if (moduleName == "binding")
    dal.PostRealNameBinding(tempName, tempNum, tempMobile, tempCaptcha, tempLoginType, tempSnsInfo, answered);
}

void MathRealNameManager::OnTipsBtn() {
  if (tipsIndex == Passed::Nothing) return;
  if (tipsIndex == Passed::Login && loginCallback) loginCallback(login.isOk, login.msg, login.userInfo);
  if (tipsIndex == Passed::Verification && postCallback) postCallback();
  Destroy(object);
}

DESCRIBE(MathRealNameManager, Field(selectOn), Field(selectOff), Field(nameInput), Field(numInput),
         Field(confirmBtn), Field(tipsBtn), Field(moduleName), Field(tempMobile), Field(tempCaptcha),
         Method(OnNameEndEdit), Method(OnNumEndEdit), Method(OnSelectState), Method(OnProtocolBtn),
         Method(OnConfirmBtn), Method(OnConfirmBtnLogin), Method(OnTipsBtn), Method(OnCancelBtn));

}  // namespace sprout
