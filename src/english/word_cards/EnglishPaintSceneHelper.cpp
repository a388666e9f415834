#include "english/word_cards/EnglishPaintSceneHelper.h"

#include "english/word_cards/PaintLists.h"
#include "lessons/LessonFlow.h"
#include "lessons/PackageScene.h"
#include "ui/GameManager.h"

namespace sprout::EnglishPaintSceneHelper {

void LoadScene(const std::string& sceneName, bool immediately) {
  PackageScene{.packages = EnglishPaintResService::getInstance(),
               .itemId = LevelId,
               .sceneName = sceneName,
               .cover = LoadingType::Loading2,
               .back = ActionBack,
               .reset = ActionReset}
      .Queue(immediately);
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
