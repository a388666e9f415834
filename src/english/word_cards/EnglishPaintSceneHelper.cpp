#include "english/word_cards/EnglishPaintSceneHelper.h"

#include "english/word_cards/PaintLists.h"
#include "lessons/LessonFlow.h"
#include "lessons/LoadHotPatchCtrl.h"
#include "ui/GameManager.h"

namespace sprout::EnglishPaintSceneHelper {

void LoadScene(const std::string& sceneName, bool immediately) {
  const auto& packages = EnglishPaintResService::getInstance();
  auto load = std::make_shared<LoadHotPatchCtrl>();
  load->ModuleName = packages.ModuleName;
  load->LevelId = LevelId;
  load->AssetPath = packages.GetAssetBundleFilePath(LevelId, "levelresources");
  load->ScenePath = packages.GetAssetBundleFilePath(LevelId, sceneName);
  load->SceneName = sceneName;
  load->LoadSceneType = LoadingType::Loading2;
  load->ActionBack = ActionBack;
  load->ActionReset = ActionReset;
  load->ActionDamaged = [] { EnglishPaintResService::getInstance().Forget(LevelId); };
  LoadingCtrl::getInstance().AddScene(std::move(load));
  if (immediately) GoLoading();
}

void GoLoading() { LoadingCtrl::getInstance().GoLoading(); }

void ActionBack() {
  GameManager::Instance().HideBtnBack();
  LeaveLessonTo("EnglishPaintListScene", LoadingType::Loading2);
}

void ActionReset() {
  LoadingCtrl::getInstance().RemoveScene();
  LoadScene("scene_1", true);
}

}  // namespace sprout::EnglishPaintSceneHelper
