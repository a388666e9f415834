/*
 * Queues scenes from the package of the running quiz and leads back to the quiz list. ItemId
 * selects the package throughout, so it must be set before a scene is loaded or the package is
 * discarded.
 */
#include "math/quizzes/list/ExamSceneHelper.h"

#include "lessons/LessonFlow.h"
#include "lessons/PackageScene.h"
#include "math/quizzes/list/MathExamLists.h"
#include "navigation/loading/LoadControllers.h"
#include "ui/GameManager.h"

namespace sprout {

void ExamSceneHelper::LoadScene(std::string sceneName, bool immediately) {
  // ActionBack goes along as the scene's way back, so leaving the scene also ends at the quiz
  // list.
  PackageScene{.packages = ExamListResService::getInstance(),
               .itemId = ItemId,
               .sceneName = std::move(sceneName),
               .cover = LoadingType::TransitionMath,
               .back = ActionBack}
      .Queue(immediately);
}

void ExamSceneHelper::GoLoading() { LoadingCtrl::getInstance().GoLoading(); }

void ExamSceneHelper::ActionBack() {
  GameManager::Instance().HideBtnBack();
  LeaveLessonTo("MathExamListScene", LoadBackSceneCtrl().LoadSceneType);
}

void ExamSceneHelper::ActionReset() { LoadScene("scene_1", true); }

void ExamSceneHelper::DiscardPackage() { ExamListResService::getInstance().Forget(ItemId); }

}  // namespace sprout
