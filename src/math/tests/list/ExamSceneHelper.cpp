/*
 * Builds the loading controllers that carry the child into a test and back to the list. LoadScene
 * takes both bundle paths from ItemId, which must be set beforehand, and hands over ActionBack and
 * DiscardPackage for the loader to call.
 */
#include "math/tests/list/ExamSceneHelper.h"

#include "lessons/LoadHotPatchCtrl.h"
#include "math/tests/list/MathExamLists.h"
#include "navigation/loading/LoadControllers.h"
#include "ui/GameManager.h"

namespace sprout {

void ExamSceneHelper::LoadScene(std::string sceneName, bool immediately) {
  const auto& packages = ExamListResService::getInstance();
  auto load = std::make_shared<LoadHotPatchCtrl>();
  load->ModuleName = packages.ModuleName;
  load->LevelId = ItemId;
  load->AssetPath = packages.GetAssetBundleFilePath(ItemId, "levelresources");
  load->ScenePath = packages.GetAssetBundleFilePath(ItemId, sceneName);
  // Moved only now, since the scene's path above is built from the same string.
  load->SceneName = std::move(sceneName);
  load->ActionBack = ActionBack;
  load->ActionDamaged = DiscardPackage;
  load->LoadSceneType = LoadingType::TransitionMath;
  LoadingCtrl::getInstance().AddScene(load);
  if (immediately) GoLoading();
}

void ExamSceneHelper::GoLoading() { LoadingCtrl::getInstance().GoLoading(); }

void ExamSceneHelper::ActionBack() {
  GameManager::Instance().HideBtnBack();
  auto load = std::make_shared<LoadBackSceneCtrl>();
  load->ClearResources = true;
  load->BackSceneName = "MathExamListScene";
  // The scene held by the loading controller is removed before the way back is added.
  LoadingCtrl::getInstance().RemoveScene();
  LoadingCtrl::getInstance().AddScene(load);
  GoLoading();
}

void ExamSceneHelper::ActionReset() { LoadScene("scene_1", true); }

void ExamSceneHelper::DiscardPackage() { ExamListResService::getInstance().Forget(ItemId); }

}  // namespace sprout
