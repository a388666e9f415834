// The loading scene before the pinyin home, after a login or a lesson. It also frees the lesson's
// resources.
#include "pinyin/SpellMergeManager.h"
#include "pinyin/loading/PinyinLoader.h"
#include "pinyin/login/SpellChannelHelper.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"

namespace sprout {

class MainLoadingSceneBehaviour : public Component {
 public:
  void Start() override {
    InitGameManager();
    if (ApplicationUtilSpell::needClearResources) RemoveResources();
    else LoadMainScene();
    HideButtonBar();
  }

 private:
  static void InitGameManager() { GameManagerSpell::Provide(); }

  void RemoveResources() {
    ResourcesHelper::RemoveResources(
        [self = Ref(this)] {
          if (self) self->LoadMainScene();
        },
        0, "MainLoadingSceneBehaviour_RemoveResources");
  }

  // If a deep link leads into lesson 1 instead, the lesson replaces this scene itself.
  void LoadMainScene() {
    if (auto load = AndroidHelper::LoadSceneAsync(AppConstSpell::MainScene))
      StartGlobalTask(GoMainScene(*load), "pinyin home");
  }

  static Task GoMainScene(SceneLoad load) {
    co_await Until{[load] { return load.IsDone(); }};
    if (GameManagerSpell* ui = GameManagerSpell::Instance()) ui->PlayTransitionAnimation("3");
  }

  static void HideButtonBar() {
    if (DataConverter::ToBool(SpellMergeManager::getInstance().Call("isNeedHideWhenLoading")))
      GameManagerSpell::Instance()->HideBtnBack();
  }
};

DESCRIBE(MainLoadingSceneBehaviour);

}  // namespace sprout
