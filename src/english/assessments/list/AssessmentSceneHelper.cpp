#include "english/assessments/list/AssessmentSceneHelper.h"

#include "english/assessments/list/AssessmentLists.h"
#include "lessons/LessonFlow.h"
#include "lessons/LoadHotPatchCtrl.h"
#include "ui/GameManager.h"

namespace sprout {

void AssessmentSceneHelper::LoadScene(std::string sceneName, bool immediately) {
  const auto& packages = EnglishAssessmentResService::getInstance();
  auto load = std::make_shared<LoadHotPatchCtrl>();
  load->ModuleName = packages.ModuleName;
  load->LevelId = LevelId;
  load->AssetPath = packages.GetAssetBundleFilePath(LevelId, "levelresources");
  load->SceneName = std::move(sceneName);
  load->ActionBack = ActionBack;
  load->ActionReset = ActionReset;
  load->ActionDamaged = [] { EnglishAssessmentResService::getInstance().Forget(LevelId); };
  load->LoadSceneType = LoadingType::TransitionEnglish;
  LoadingCtrl::getInstance().AddScene(load);
  if (immediately) GoLoading();
}

void AssessmentSceneHelper::GoLoading() { LoadingCtrl::getInstance().GoLoading(); }

void AssessmentSceneHelper::ActionBack() {
  const char* target = IsStudy ? "StudyProgressScene" : "EnglishAssessmentListScene";
  if (std::exchange(IsNewMainScene, false)) target = "EnglishMainSceneNew";
  GameManager::Instance().HideBtnBack();
  LeaveLessonTo(target, LoadingType::TransitionEnglish);
}

void AssessmentSceneHelper::ActionReset() { LoadScene("AssessmentScene", true); }

}  // namespace sprout
