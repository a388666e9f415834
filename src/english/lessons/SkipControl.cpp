/*
 * Shows or hides the skip button and asks a parent once about skipping. Start reads the stored
 * choice and whether the lesson is new, and ShowButton combines both with the flag that a parent
 * has decided. While that flag is 0, MaySkipNow opens the parental gate, which leads to
 * ShowChoice.
 */
#include "english/lessons/SkipControl.h"

#include "engine/core/World.h"
#include "engine/scene/Template.h"
#include "english/progress/EnglishStudyProgressService.h"
#include "lessons/modules/Toolbar.h"
#include "platform/PreferenceKeys.h"
#include "ui/GameManager.h"

namespace sprout {

void SkipControl::Start() {
  using LevelSceneHelper::LevelId;
  passTeaching = EnglishUserDefaultKey::PassTeaching.Get();
  // A LevelId of 0 or less means no lesson is running, so it doesn't count as a first study.
  isFirstStudy = LevelId > 0 && !EnglishStudyProgressService::getInstance().CompleteGame(LevelId);
  ShowButton();
}

void SkipControl::ShowButton() {
  objButton->SetActive(
      MaySkipModule(passTeaching, isFirstStudy, UserDefaultKey::IsLevelFirstSkipAbc.Get() == 1));
}

bool SkipControl::MaySkipNow() {
  if (UserDefaultKey::IsLevelFirstSkipAbc.Get() != 0) return true;
  GameManager::Instance().ShowParentalgate([self = Ref(this)] {
    if (self) self->ShowChoice();
  });
  return false;
}

void SkipControl::ShowChoice() {
  Object* dialog = Create("Prefabs/Level/LevelFirstSkipAbc", FindObject("CanvasSkip"));
  dialog->GetBelow<LevelFirstSkipSet>()->ActionDetermine = [this](int chosen) {
    LogInfo("passTeachingAbc >>>{}", chosen);
    passTeaching = chosen;
    // The new choice must be applied first, because the button's visibility then tells whether
    // skipping was forbidden.
    ShowButton();
    if (!objButton->IsActive()) Refused();
  };
}

DESCRIBE(SkipControl, Field(objButton));

}  // namespace sprout
