#include "ui/SwitchTo.h"

#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "platform/ApplicationUtil.h"
#include "ui/GameManager.h"
#include "ui/Transition.h"

namespace sprout {

// Names a scene's sub-app in its file: "SubAppScene": { "app": "Math" }. That sub-app becomes the current one
// before anything else in the scene wakes up.
class SubAppScene : public Component {
 public:
  void Awake() override {
    for (const SubApp* one : SubApps::All())
      if (one->name == app) return SwitchTo(one->type);
    LogError("there is no sub-app \"{}\"", app);
  }

 private:
  DESCRIBED;
  std::string app;
};
DESCRIBE(SubAppScene, Order(-1000), Field(app));

// True if the GameManager was made for another layout. During a transition it must stay, because it owns the
// cover.
static bool IsOfOtherLayout() {
  return GameManager::Instance().isForPad != ApplicationUtil::IsDeviceForPad() &&
         !FindFirst<TransitionScreen>();
}

void SwitchTo(AppType app, UiChange change) {
  const bool isOther = GameManager::Exists() && (GameManager::Instance().app != app || IsOfOtherLayout());
  const bool renews = change == UiChange::Always || (change == UiChange::IfOther && isOther);
  if (renews) GameManager::DestoryInstance();
  LevelSceneHelper::appType = app;
  if (renews) GameManager::Instance().Init();
}

}  // namespace sprout
