/*
 * Collects a name and a card number, sends them, and acts on the result once the user confirms the
 * message. The handlers for the end of editing move accepted input to tempName and tempNum, and
 * the confirm buttons send these copies, not the text in the fields. Tell() stores the outcome in
 * tipsIndex, from which OnTipsBtn() decides whether the form stays open or which callback runs.
 * Derived classes supply the client, the message display and the agreement.
 */
#include "accounts/login/RealNameForm.h"

#include "engine/core/World.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

void RealNameForm::Tell(Passed passed, const std::string& failure) {
  // Set before the message appears, so that OnTipsBtn() acts on the outcome that the message
  // reports.
  tipsIndex = passed;
  ShowMessage(passed == Passed::Nothing ? failure : "实名认证成功！", passed != Passed::Nothing);
}

void RealNameForm::OnNameEndEdit() {
  const std::string& typed = nameInput->text.get();
  // An empty field clears the earlier name unless KeepsAccepted() is true. The message below
  // appears in both cases.
  if (!typed.empty() || !KeepsAccepted()) tempName = typed;
  if (typed.empty()) Tell(Passed::Nothing, "请正确输入姓名！");
}

void RealNameForm::OnNumEndEdit() {
  const std::string& typed = numInput->text.get();
  // Counts characters instead of bytes by leaving out UTF-8 continuation bytes, which have the
  // form 10xxxxxx. 18 full-width digits take 54 bytes but count as 18. Nothing but the length is
  // tested here.
  const auto characters = std::ranges::count_if(typed, [](char byte) { return (byte & 0xC0) != 0x80; });
  if (characters == 18) {
    tempNum = typed;
    return;
  }
  if (!KeepsAccepted()) tempNum.clear();
  Tell(Passed::Nothing, "请正确输入18位身份证号！");
}

// Toggles the stored choice: 0 becomes 1, and any other value becomes 0. As it is a preference,
// Awake() shows the same choice when the form is opened again.
void RealNameForm::OnSelectState() { SetAgreed(UserDefaultKey::ProtocolIndex.Get() == 0); }

void RealNameForm::SetAgreed(bool agreed) {
  UserDefaultKey::ProtocolIndex.Set(agreed);
  ShowTick();
}

void RealNameForm::ShowTick() {
  selectOn->SetActive(UserDefaultKey::ProtocolIndex.Get() == 1);
  selectOff->SetActive(!selectOn->IsActiveItself());
}

void RealNameForm::OnProtocolBtn() {
  // Further taps during the half second before the agreement opens are ignored, so it opens once.
  // ShowAgreement() clears the flag again.
  if (std::exchange(isAgreementDue, true)) return;
  After(0.5, [this] { ShowAgreement(); }, this);
}

void RealNameForm::ShowAgreement() {
  isAgreementDue = false;
  OpenAgreement(
      [self = Ref(this)] {
        if (self) self->ProtocolWebViewConfirm();
      },
      [self = Ref(this)] {
        if (self) self->ProtocolWebViewClose();
      });
}

bool RealNameForm::CheckInput() {
  if (!tempName.empty() && !tempNum.empty()) return true;
  Tell(Passed::Nothing, "请正确输入信息！");
  return false;
}

void RealNameForm::OnConfirmBtn() {
  if (!CheckInput()) return;
  Client().PostRealName(tempName, tempNum, [self = Ref(this)](ApiModelInfo<RealNameInfo> reply) {
    // A reply alone isn't enough: the person counts as verified only if real_verify is 1.
    // Otherwise ErrMsg is shown.
    if (self)
      self->Tell(reply && reply.Data.real_verify == 1 ? Passed::Verification : Passed::Nothing, reply.ErrMsg);
  });
}

void RealNameForm::OnConfirmBtnLogin() {
  if (!CheckInput()) return;
  const auto answered = [self = Ref(this)](LoginResult<UserInfo> result) {
    if (!self) return;
    // Kept because loginCallback gets the result only in OnTipsBtn(), after the user has responded
    // to the message.
    self->login = result;
    self->Tell(result.isOk && result.realName.real_verify == 1 ? Passed::Login : Passed::Nothing, result.msg);
  };
  const AccountClient<UserInfo> dal = Client();
  // The three names exclude each other, so at most one request is sent. The opener must have
  // filled in the fields that its request uses, such as tempToken for "onelogin".
  if (moduleName == "login") dal.PostRealNameLogin(tempName, tempNum, tempMobile, tempCaptcha, answered);
  if (moduleName == "onelogin") dal.PostRealNameOneLogin(tempToken, tempName, tempNum, answered);
  if (moduleName == "binding")
    dal.PostRealNameBinding(tempName, tempNum, tempMobile, tempCaptcha, tempLoginType, tempSnsInfo, answered);
}

void RealNameForm::OnTipsBtn() {
  // After a failure the form stays open, so the user can correct the input and try again.
  if (tipsIndex == Passed::Nothing) return;
  if (tipsIndex == Passed::Login && loginCallback) loginCallback(login.isOk, login.msg, login.userInfo);
  if (tipsIndex == Passed::Verification && postCallback) postCallback();
  Destroy(object);
}

DESCRIBE(RealNameForm, Field(postCallback), Field(selectOn), Field(selectOff), Field(nameInput),
         Field(numInput), Field(moduleName), Field(tempMobile), Field(tempCaptcha), Method(OnNameEndEdit),
         Method(OnNumEndEdit), Method(OnSelectState), Method(OnProtocolBtn), Method(OnConfirmBtn),
         Method(OnConfirmBtnLogin), Method(OnTipsBtn), Method(OnCancelBtn));

}  // namespace sprout
