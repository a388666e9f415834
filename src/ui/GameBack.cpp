#include "ui/GameBack.h"

#include "engine/core/Bus.h"
#include "engine/scene/Template.h"
#include "platform/MsgConst.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"

namespace sprout {

void GameBackBehaviour::ShowBtnBack(bool noAlertMsg) {
  object->SetActive(isShow = true);
  NoAlertMsg = noAlertMsg;
}

void GameBackBehaviour::ShowBtnBack(Action actionBack, Action actionReset, bool noAlertMsg,
                                    ObjectAction actionCustom) {
  GameBackBehaviour::ShowBtnBack(noAlertMsg);
  ActionBack = std::move(actionBack);
  ActionReset = std::move(actionReset);
  SetBtnBackCustom(std::move(actionCustom));
}

void GameBackBehaviour::SetBtnBackCustom(ObjectAction actionCustom) {
  if (actionCustom) actionCustom(object);
}

void GameBackBehaviour::HideBtnBack() { object->SetActive(isShow = false); }
void GameBackBehaviour::HideBtnBackNoStatus() { object->SetActive(false); }

void GameBackBehaviour::Leave() {
  HideBtnBack();
  if (Action back = ActionBack) back();
}

void GameBackBehaviour::ClickBtnBack() {
  if (NoAlertMsg) return Leave();
  if (!ActionReset)
    return GameManager::Instance().AskToLeave(LeaveQuestion, [self = Ref(this)] {
      if (self) self->Leave();
    });
  Bus::Send(MsgConst::PauseVideo);
  Object* made = Create(pausePanel, GameManager::Instance().object);
  auto* panel = made ? made->Get<GameBackPanel>() : nullptr;
  if (!panel) return;
  made->Stretch();
  panel->ActionBack = ActionBack;
  panel->ActionReset = ActionReset;
}

void GameBackPanel::Awake() { standstill.emplace(); }
void GameBackPanel::Start() { AudioHelper::PlayAudio(audioDub, "Common/return"); }

void GameBackPanel::Close() {
  standstill.reset();
  Destroy(object);
}

void GameBackPanel::ClickContinue() {
  Close();
  Bus::Send(MsgConst::ResetVideo);
}

void GameBackPanel::ClickReset() {
  EndFilmsAndVoices();
  Close();
  if (ActionReset) ActionReset();
}

void GameBackPanel::ClickReturn() {
  EndFilmsAndVoices();
  Close();
  if (!ActionBack) return;
  GameManager::Instance().HideBtnBack();
  ActionBack();
}

DESCRIBE(GameBackBehaviour, Field(pausePanel), Method(ClickBtnBack));
DESCRIBE(GameBackPanel, Field(audioDub), Method(ClickContinue), Method(ClickReset), Method(ClickReturn));

}  // namespace sprout
