#include "math/parents/MathRealNameManager.h"

#include "accounts/consent/SlidingDialog.h"
#include "platform/ApplicationUtil.h"
#include "ui/GameManager.h"

namespace sprout {

void MathRealNameManager::Awake() {
  if (ApplicationUtil::IsDeviceForPad()) object->SetLocalScale({0.8f, 0.8f, 1});
  RealNameForm::Awake();
}

void MathRealNameManager::ShowMessage(const std::string& message, bool isPassed) {
  confirmBtn->SetActive(!isPassed);
  tipsBtn->SetActive(isPassed);
  GameManager::Instance().ShowMsg(message);
}

void MathRealNameManager::OpenAgreement(Action confirm, Action cancel) {
  auto* dialog = Create("MathPrefabs/Login/Protocol1", object->Parent())->Get<ProtocolOne>();
  dialog->actionConfirm = std::move(confirm);
  dialog->actionCancel = std::move(cancel);
  dialog->Show();
}

DESCRIBE(MathRealNameManager, Base(RealNameForm), Field(confirmBtn), Field(tipsBtn));

}  // namespace sprout
