// The loading scene that opens before the pinyin home screen, after a login or a lesson. It also frees the
// resources of the last lesson.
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

  // Opens the pinyin home screen. A deep link may lead into lesson 1 instead; then there is nothing more to
  // do here.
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
