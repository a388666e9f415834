/*
 * Switches the parts of the parents' page on and off, so that one panel and its highlight bar are
 * active at a time. Show() also records the chosen panel, and ShowFirst() uses this record after a
 * reload.
 */
#include "settings/page/ParentsFrame.h"

#include "engine/ui/Button.h"
#include "platform/PhoneNumbers.h"
#include "ui/ScreenFitting.h"

namespace sprout {

namespace {
// Kept outside the component, because a reload replaces the page object and would lose a member.
ParentsPanel lastShown = ParentsPanel::Account;
}

void ParentsFrame::Show(ParentsPanel panel) {
  lastShown = panel;
  for (Object* part : {wbgu, userInfoCtrl}) part->SetActive(panel == ParentsPanel::Account);
  for (Object* part : {wbgl, learningSettingCtrl}) part->SetActive(panel == ParentsPanel::Learning);
  for (Object* part : {wbgc, customerServicebg}) part->SetActive(panel == ParentsPanel::Service);
}

void ParentsFrame::ShowFirst(ParentsPanel usual) {
  // Needs a ReopensForShape component on the same object.
  Show(object->Get<ReopensForShape>()->HasReopened() ? lastShown : usual);
}

void ParentsFrame::ShowAccountLine(const std::string& mobile) {
  textPhoneNum->object->SetActive(!mobile.empty());
  if (!mobile.empty()) textPhoneNum->text = "账号" + ApplicationUtil::ReturnPhoneNO(mobile);
}

void RealNameRow::Show(bool isVerified) {
  // Once the name is verified, the row no longer reacts to taps, so the form can't be opened
  // again.
  object->Get<Button>()->SetInteractable(!isVerified);
  textRealName->text = isVerified ? "已认证" : unverified;
  tick->SetActive(isVerified);
  for (Object* part : {marker, arrow}) part->SetActive(!isVerified);
}

DESCRIBE(ParentsFrame, Field(avatarImage), Field(babyNameLeft), Field(verText), Field(exitText),
         Field(ExitDialog), Field(textPhoneNum), Field(wbgu), Field(wbgl), Field(wbgc), Field(userInfoCtrl),
         Field(learningSettingCtrl), Field(customerServicebg));
DESCRIBE(RealNameRow, Field(textRealName), Field(marker), Field(tick), Field(arrow), Field(unverified));

}  // namespace sprout
