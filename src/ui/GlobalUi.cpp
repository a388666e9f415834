#include "ui/GlobalUi.h"

#include "engine/scene/Scenes.h"
#include "engine/text/TextAnchorNames.h"
#include "ui/GameBack.h"
#include "ui/LoadingBox.h"
#include "ui/MessageBox.h"
#include "ui/ParentalGate.h"
#include "ui/PlayTime.h"
#include "ui/ProgressUI.h"

namespace sprout {

void GlobalUi::Awake() {
  World::Keep(object);
  auto find = [&](auto& panel, std::string_view name) {
    if (Object* child = object->Child(name))
      panel = child->Get<std::remove_pointer_t<decltype(panel.get())>>();
  };
  find(messageBoxBehaviour, "PanelMessage");
  find(confirmBoxBehaviour, "PanelConfirm");
  if (!confirmBoxBehaviour) confirmBoxBehaviour = messageBoxBehaviour;
  find(loadingBehaviour, "PanelLoading");
  find(gameBackBehaviour, "btnGameBack");
  find(progressUI, "PanelProgress");
  parentalgateUI = object->GetBelow<ParentalGate>(true);
  // After a scene change, an open parental gate is no longer needed.
  sceneChanges = Scenes::Loaded.Add([this](std::string, bool isBeside) {
    if (!isBeside) HideParentalgate();
  });
}
void GlobalUi::OnDestroy() { Scenes::Loaded.Remove(sceneChanges); }

void GlobalUi::ShowMsg(std::string msg, Action actionCancel, TextAnchor textAlign, std::string cancelTitle,
                       std::string title) {
  if (messageBoxBehaviour)
    messageBoxBehaviour->ShowMsgBox(std::move(msg), std::move(actionCancel), textAlign,
                                    std::move(cancelTitle), std::move(title));
}

void GlobalUi::ShowConfirmBox(std::string msg, Action actionConfirm, Action actionCancel,
                              TextAnchor textAlign, std::string leftButtonTitle, std::string rightButtonTitle,
                              std::string title) {
  if (confirmBoxBehaviour)
    confirmBoxBehaviour->ShowConfirmBox(std::move(msg), std::move(actionConfirm), std::move(actionCancel),
                                        textAlign, std::move(leftButtonTitle), std::move(rightButtonTitle),
                                        std::move(title));
}

void GlobalUi::AskToLeave(const SpokenQuestion& question, Action leave, Action stay) {
  if (confirmBoxBehaviour) confirmBoxBehaviour->AskToLeave(question, std::move(leave), std::move(stay));
}

void GlobalUi::ShowLoading(std::string msg) {
  if (loadingBehaviour) loadingBehaviour->ShowLoading(std::move(msg));
}
void GlobalUi::ShowLoadingBeside(std::string msg, Action closed) {
  if (loadingBehaviour) loadingBehaviour->ShowBeside(std::move(msg), std::move(closed));
}
void GlobalUi::HideLoading() {
  if (loadingBehaviour) loadingBehaviour->HideLoading();
}

void GlobalUi::ShowProgress(std::string title, std::string msg, bool isloading) {
  if (progressUI) progressUI->ShowPanel(std::move(title), std::move(msg), isloading);
}
void GlobalUi::UpdateProgress(float progress) {
  if (progressUI) progressUI->UpdateProgress(progress);
}
void GlobalUi::UpdateProgress(float progress, int64_t downloadLength, int64_t totalLength) {
  if (progressUI) progressUI->UpdateProgress(progress, downloadLength, totalLength);
}
void GlobalUi::CloseProgress() {
  if (progressUI) progressUI->CloseProgress();
}

void GlobalUi::ShowParentalgate(Action correctAction, Action cancelAction, std::string msg) {
  if (parentalgateUI)
    return parentalgateUI->ShowParentalgate(std::move(correctAction), std::move(cancelAction), std::move(msg),
                                            {});
  LogError("there is no parental gate in {}", object->Path());
  if (cancelAction) cancelAction();  // if the sub-app has no parental gate, the check counts as failed
}
void GlobalUi::HideParentalgate() {
  if (parentalgateUI && parentalgateUI->IsShowParentalgate()) parentalgateUI->HideParentalgate();
}

bool GlobalUi::HavePopupCanvas() const {
  return (messageBoxBehaviour && messageBoxBehaviour->IsShowMsgBox()) ||
         (confirmBoxBehaviour && confirmBoxBehaviour->IsShowBox()) ||
         (loadingBehaviour && loadingBehaviour->IsShowLoading()) ||
         (parentalgateUI && parentalgateUI->IsShowParentalgate()) ||
         (progressUI && progressUI->IsShowProgress());
}

void GlobalUi::CloseBoxes() {
  if (progressUI) progressUI->ClickBtnCancel();
  HideParentalgate();
  if (loadingBehaviour) loadingBehaviour->OnClickCancel();
  for (MessageBox* box : {messageBoxBehaviour.get(), confirmBoxBehaviour.get()})
    if (box) box->Hide();
  if (Object* alert = object->Child("NetworkAlert")) Destroy(alert);
}

void GlobalUi::ShowBtnBack(bool noAlertMsg) {
  if (gameBackBehaviour) gameBackBehaviour->ShowBtnBack(noAlertMsg);
}
void GlobalUi::ShowBtnBack(Action actionBack, Action actionReset, bool noAlertMsg,
                           ObjectAction actionCustom) {
  if (gameBackBehaviour)
    gameBackBehaviour->ShowBtnBack(std::move(actionBack), std::move(actionReset), noAlertMsg,
                                   std::move(actionCustom));
}
void GlobalUi::SetBtnBackCustom(ObjectAction actionCustom) {
  if (gameBackBehaviour) gameBackBehaviour->SetBtnBackCustom(std::move(actionCustom));
}
void GlobalUi::HideBtnBack() {
  if (gameBackBehaviour) gameBackBehaviour->HideBtnBack();
}
void GlobalUi::HideBtnBackNoStatus() {
  if (gameBackBehaviour) gameBackBehaviour->HideBtnBackNoStatus();
}
bool GlobalUi::GetIsShowStatus() const { return gameBackBehaviour && gameBackBehaviour->GetIsShowStatus(); }

TaskHandle GlobalUi::StartTask(Task task) { return StartGlobalTask(std::move(task), object->Name()); }
void GlobalUi::WaitAction(float second, Action actionCallback) {
  if (actionCallback) After(second, std::move(actionCallback), this);
}

// Stops the play clock only once when the application goes to the background. The device may report a loss of
// focus, a pause, or both.
void GlobalUi::OnPause(bool paused) {
  if (paused) CountPlay(false);
}
void GlobalUi::CountPlay(bool on) {
  if (isAway != on) return;
  isAway = !on;
  if (PlayTime* play = CurrentPlayClock()) on ? play->BeginPlay() : play->PausePlay();
}

bool GlobalUi::IsPlayCheckDue() {
  triggerTimer -= Time::Delta();
  if (triggerTimer > 0) return false;
  triggerTimer = 1;
  return true;
}

DESCRIBE(GlobalUi,
         Method(ShowMsg, void(std::string), void(std::string, Action), void(std::string, Action, TextAnchor),
                void(std::string, Action, TextAnchor, std::string),
                void(std::string, Action, TextAnchor, std::string, std::string)),
         Method(ShowConfirmBox, void(std::string), void(std::string, Action),
                void(std::string, Action, Action), void(std::string, Action, Action, TextAnchor),
                void(std::string, Action, Action, TextAnchor, std::string),
                void(std::string, Action, Action, TextAnchor, std::string, std::string),
                void(std::string, Action, Action, TextAnchor, std::string, std::string, std::string)),
         Method(ShowLoading), Method(HideLoading), Method(ShowProgress),
         Method(UpdateProgress, void(float), void(float, int64_t, int64_t)), Method(CloseProgress),
         Method(ShowParentalgate, void(Action), void(Action, Action), void(Action, Action, std::string)),
         Method(HavePopupCanvas),
         Method(ShowBtnBack, void(), void(bool), void(Action, Action), void(Action, Action, bool),
                void(Action, Action, bool, ObjectAction)),
         Method(SetBtnBackCustom), Method(HideBtnBack), Method(HideBtnBackNoStatus), Method(GetIsShowStatus),
         Method(WaitAction));

}  // namespace sprout
