#include "ui/SwitchTo.h"

#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "platform/ApplicationUtil.h"
#include "ui/GameManager.h"
#include "ui/Transition.h"

namespace sprout {

// In the file of a scene: "SubAppScene": { "app": "Math" }. Before anything else of the scene wakes, that
// sub-app is in use, wherever the child comes from.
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

// The cover between two scenes belongs to the GameManager, which therefore stays until that has gone.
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
