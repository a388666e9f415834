/*
 * Prepares the assessments while the home screen is shown and opens the one that the child picks.
 * Start requests the list and the package records, and also sends results still waiting on the
 * device. EnterLevel begins the shared opening steps of PackageOpener, and Open then starts the
 * scene.
 */
#include "english/assessments/list/EnglishTestController.h"

#include "english/assessments/game/UnsentResults.h"
#include "english/assessments/list/AssessmentLists.h"
#include "english/assessments/list/AssessmentSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/GoldTypes.h"
#include "progress/stats/StatsService.h"

namespace sprout {

EnglishTestController::EnglishTestController() : PackageOpener(AssessmentPackages) {
  showsLoading = false;
  showsProgress = true;
}

void EnglishTestController::Start() {
  RequestAssessmentList();
  RequestResList();
  UnsentResults::SendAll();
  EnglishStatsService::getInstance().ModuleClick(StatsModule::Assessment);
}

void EnglishTestController::EnterLevel(int assessmentId) {
  FollowDownloads();
  BeginLevel(assessmentId);
}

void EnglishTestController::Open(int assessmentId) {
  ApplicationUtil::SetGoldNumTemp(ApplicationUtil::GoldTypeEnglishAssessment, ApplicationUtil::GoldNum05,
                                  assessmentId);
  AssessmentSceneHelper::LevelId = assessmentId;
  AssessmentSceneHelper::IsStudy = false;
  // Makes ActionBack return to the English home screen. Like LevelId, it is set before the scene
  // is loaded.
  AssessmentSceneHelper::IsNewMainScene = true;
  AssessmentSceneHelper::LoadScene("EnglishAssessmentScene", true);
  EnglishStatsService::getInstance().ModuleClick(StatsModule::Assessment, assessmentId);
}

DESCRIBE(EnglishTestController, Method(EnterLevel));

}  // namespace sprout
