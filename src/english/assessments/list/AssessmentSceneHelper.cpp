/*
 * Queues the assessment scene for the package in LevelId and hands over the actions for leaving
 * and restarting it. The callers set the shared flags before LoadScene, and ActionBack reads them
 * to choose the screen to return to.
 */
#include "english/assessments/list/AssessmentSceneHelper.h"

#include "english/assessments/list/AssessmentLists.h"
#include "lessons/LessonFlow.h"
#include "lessons/PackageScene.h"
#include "ui/GameManager.h"

namespace sprout {

void AssessmentSceneHelper::LoadScene(std::string sceneName, bool immediately) {
  PackageScene{.packages = EnglishAssessmentResService::getInstance(),
               .itemId = LevelId,
               .sceneName = std::move(sceneName),
               .isBuiltIn = true,
               .cover = LoadingType::TransitionEnglish,
               .back = ActionBack,
               .reset = ActionReset}
      .Queue(immediately);
}

void AssessmentSceneHelper::GoLoading() { LoadingCtrl::getInstance().GoLoading(); }

void AssessmentSceneHelper::ActionBack() {
  std::string_view target = IsStudy ? "StudyProgressScene" : "EnglishAssessmentListScene";
  // The English home screen takes precedence over the other two targets. The flag is cleared as it
  // is read, so that the next assessment opened from the list returns to the list.
  if (std::exchange(IsNewMainScene, false)) target = SubApps::English.homeScene;
  GameManager::Instance().HideBtnBack();
  LeaveLessonTo(target, LoadingType::TransitionEnglish);
}

void AssessmentSceneHelper::ActionReset() { LoadScene("AssessmentScene", true); }

}  // namespace sprout
