/*
 * Reads a name and an identity number and has them checked, by a login if `checkByLogin` is set
 * and otherwise by the back end. SettingVerify asks for the tick before it checks, then reports
 * success and closes itself. LoginVerify passes the input on to its owner and checks it first only
 * for a one-key login.
 */
#include "pinyin/account/SettingVerify.h"

#include "accounts/UserDalSpell.h"
#include "accounts/consent/AgreementPages.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/PreferenceKeys.h"
#include "ui/animation/Shake.h"

namespace sprout {

// Shows a message in the pinyin sub-app's own message box, or in the app centre's as long as the pinyin
// sub-app isn't open.
void PinyinIdentityForm::Say(const std::string& message, Action dismissed) {
  if (GameManagerSpell* ui = GameManagerSpell::Instance()) ui->ShowMsg(message, std::move(dismissed));
  else IdentityForm::Say(message, std::move(dismissed));
}

std::optional<Identity> PinyinIdentityForm::Read() {
  return IdentityForm::Read({"请输入姓名", "请输入身份证号", false});
}

void PinyinIdentityForm::Check(const Identity& identity, Action passed) {
  const auto answered = [this, passed = std::move(passed)](const ApiBoolValueInfo& reply) {
    // A failed request shows its own error message; a reply that says no shows the fixed text. In
    // both cases `passed` isn't called and the form stays open.
    if (!reply || !reply.Data) return Say(reply ? "实名验证失败" : reply.ErrMsg);
    // Stored before `passed` runs, so that code called from there already finds it.
    AppConstSpell::UserDefault_RealVerify.Set(1);
    passed();
  };
  if (checkByLogin) checkByLogin(identity, WaitThen(answered));
  else UserDalSpell().CheckRealVerify(identity.name, identity.number, WaitThen(answered));
}

void SettingVerify::onClickVerify() {
  const std::optional<Identity> typed = Read();
  if (!typed) return;
  if (isCheck) Check(*typed, [this] { Passed(); });
  else PointAtTick();
}

void SettingVerify::PointAtTick() {
  privateTipsObj->SetActive(true);
  auto* objectShake = protocolBtn->object->Get<ComponentShake>();
  objectShake->action = [this] {
    // Stops the timer of an earlier shake. With shakes 0.6 seconds apart, that timer would
    // otherwise hide the tip 0.4 seconds after the second one.
    hidingTip.Cancel();
    hidingTip = After(1, [this] { privateTipsObj->SetActive(false); }, this);
  };
  // Enabled last, so that the action is already set when the shake starts.
  objectShake->isEnable = true;
}

void SettingVerify::Passed() {
  // Say gets its own copy of the callback, which must outlive the form because onClose destroys
  // the form without waiting for the message to be dismissed.
  Say("实名验证成功", BindingCallback);
  onClose();
}

void SettingVerify::onClickCheckBox() {
  isCheck = !isCheck;
  protocolBtn->SetPicture(isCheck ? protocolOn : protocolOff);
}

void SettingVerify::ClickPrivacyText(bool isPrivate) {
  const AgreementPage page = isPrivate ? AgreementPage::Policy : AgreementPage::Agreement;
  OpenAgreement(object->Parent(), AgreementUrl("pinyin", page), isPrivate ? "隐私政策" : "用户协议",
                PinyinAgreementPanel(isPad));
}

void SettingVerify::onClose() {
  if (CancelBindingCallback) CancelBindingCallback();
  Destroy(object);
}

void LoginVerify::onClickVerify() {
  const std::optional<Identity> typed = Read();
  if (!typed) return;
  // May run after the form is gone, so it holds a Ref and a copy of the identity. `self` is tested
  // twice because VerifyCallback may itself destroy the form.
  const auto handOver = [self = Ref(this), identity = *typed] {
    if (self && self->VerifyCallback) self->VerifyCallback(identity.name, identity.number);
    if (self && self->isOneKeyLogin) self->onClose();
  };
  // A one-key login hands the identity over when the message is dismissed, and then closes the
  // form. Otherwise it is handed over at once and the form stays open.
  if (isOneKeyLogin) Check(*typed, [this, handOver] { Say("实名验证成功", handOver); });
  else handOver();
}

void LoginVerify::onClose() {
  if (CancelVerifyCallback) CancelVerifyCallback();
  Destroy(object);
}

DESCRIBE(SettingVerify, Base(IdentityForm), Field(protocolBtn), Field(protocolOn), Field(protocolOff),
         Field(privateTipsObj), Method(onClickVerify), Method(onClickCheckBox), Method(ClickPrivacyText),
         Method(ClickLink), Method(onClose));
DESCRIBE(LoginVerify, Base(IdentityForm), Method(onClickVerify), Method(onClose));

}  // namespace sprout
