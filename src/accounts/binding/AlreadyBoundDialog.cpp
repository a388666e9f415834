#include "accounts/binding/AlreadyBoundDialog.h"

#include "accounts/binding/BindingPhone.h"
#include "accounts/login/LoginDialogs.h"
#include "platform/ApplicationUtil.h"
#include "platform/PhoneNumbers.h"
#include "resources/lists/CacheTimes.h"

namespace sprout {

AlreadyBoundDialog* AlreadyBoundDialog::Show(Object* parent, std::string phoneNum, std::string msg) {
  auto* dialog = Create("Prefabs/Mobile/AlreadyBoundDialog", parent)->Get<AlreadyBoundDialog>();
  FitBindingDialog(*dialog->object);
  dialog->SetPhoneNum(std::move(phoneNum), std::move(msg));
  return dialog;
}

void AlreadyBoundDialog::Start() { CacheTimeService::getInstance().RequestCacheTime({}); }

void AlreadyBoundDialog::SetPhoneNum(std::string phoneNum, std::string msg) {
  strPhoneNum = std::move(phoneNum);
  textPhone->text = ApplicationUtil::ReturnPhoneNO(strPhoneNum);
  textHint->text = std::move(msg);
}

void AlreadyBoundDialog::GoMobileLogin() {
  ApplicationUtil::alreadyBoundPhoneNum = strPhoneNum;
  OpenMobileLogin(object->Ancestor(2));
  // The binding has ended. Otherwise the literacy sub-app would open with the parents' page, from which the
  // binding was started.
  ApplicationUtil::mainSceneType = MainSceneType::Map;
  if (OnClose) OnClose();
  Destroy(object);
}

void AlreadyBoundDialog::OrderPhone() {
  if (OnOrderClose) OnOrderClose();
  Destroy(object);
}

DESCRIBE(AlreadyBoundDialog, Field(textPhone), Field(textHint), Method(SetPhoneNum), Method(GoMobileLogin),
         Method(OrderPhone), Method(OnBtnClose));

}  // namespace sprout
