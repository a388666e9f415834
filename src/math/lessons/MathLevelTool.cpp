#include "math/lessons/MathLevelTool.h"

#include "engine/core/Bus.h"
#include "engine/core/World.h"
#include "lessons/LevelSceneHelper.h"
#include "lessons/modules/Toolbar.h"
#include "math/progress/MathStudyProgressService.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "ui/GameManager.h"

namespace sprout {

DESCRIBE(MathLevelTool, Field(imgKnow), Field(imgLesson), Field(imgGame), Field(btnPre), Field(btnNext),
         Field(filmRise), Field(panelPre), Field(panelNext), Field(textTitle), Field(backPanel),
         Method(ClickPause), Method(ClickContinue), Method(ClickPre), Method(ClickNext), Method(ClickReturn));

static bool HaveParentsChosen() { return UserDefaultKey::IsLevelFirstSkipMath.Get() != 0; }

void MathLevelTool::Awake() { World::Keep(object); }

void MathLevelTool::Start() {
  passTeaching = MathUserDefaultKey::PassTeaching.Get();
  isFirstStudy = !MathStudyProgressService::getInstance().CompleteGame(LevelSceneHelper::LevelId);
  SetBtnStatus();
}

void MathLevelTool::SetBtnStatus() {
  for (auto& button : {btnNext, panelNext})
    button->SetActive(MaySkipModule(passTeaching, isFirstStudy, HaveParentsChosen()));
}

void MathLevelTool::SetStatus(LevelToolStatus status, int sceneNum) {
  const bool isOver = status == LevelToolStatus::End;
  if (isOver) {
    for (const char* name : {"imgStatus", "imgTitle"}) object->FindBelow(name)->SetActive(false);
  } else {
    imgKnow->SetActive(status == LevelToolStatus::Know);
    imgLesson->SetActive(status == LevelToolStatus::Lesson);
    imgGame->SetActive(status == LevelToolStatus::Game);
  }
  for (auto& button : {btnPre, panelPre}) button->SetActive(!isOver && sceneNum != 1);
  MakeRoomForFilm(status == LevelToolStatus::Lesson);
  SetBtnStatus();
}

void MathLevelTool::MakeRoomForFilm(bool isFilm) {
  if (std::exchange(isRaised, isFilm) == isFilm) return;
  const Vec3 place = btnPre->LocalPosition();
  btnPre->SetLocalPosition({place.x, place.y + (isFilm ? filmRise : -filmRise), place.z});
}

void MathLevelTool::ClickPause() {
  standstill.emplace();
  Bus::Send(MsgConst::PauseVideo);
  backPanel->SetActive(true);
}

void MathLevelTool::GoOn() {
  standstill.reset();
  backPanel->SetActive(false);
}

void MathLevelTool::ClickContinue() {
  GoOn();
  Bus::Send(MsgConst::ResetVideo);
}

void MathLevelTool::ClickPre() {
  GoOn();
  if (ActionPre) ActionPre();
}

void MathLevelTool::ClickNext() {
  if (!HaveParentsChosen()) return AskParents();
  GoOn();
  if (ActionNext) ActionNext();
}

void MathLevelTool::AskParents() {
  const bool wasPaused = standstill.has_value();
  if (!wasPaused) standstill.emplace();
  AskAboutSkipping("Prefabs/Level/LevelFirstSkipMath", object,
                   [self = Ref(this), wasPaused](std::optional<int> choice) {
                     if (!self) return;
                     if (!wasPaused) self->standstill.reset();
                     if (!choice) return;
                     self->passTeaching = *choice;
                     self->SetBtnStatus();
                   });
}

void MathLevelTool::ClickReturn() {
  EndFilmsAndVoices();
  standstill.reset();
  Destroy(object);
  if (!ActionBack) return;
  GameManager::Instance().HideBtnBack();
  ActionBack();
}

}  // namespace sprout
