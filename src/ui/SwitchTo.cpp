#include "ui/SwitchTo.h"

#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "platform/ApplicationUtil.h"
#include "ui/GameManager.h"
#include "ui/Transition.h"

namespace sprout {

// Tells to which sub-app a scene belongs. In the scene file it is written as "SubAppScene": { "app": "Math"
// }. When the scene is opened, this sub-app becomes the current one before any other component starts.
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

// True if the GameManager was created for the other layout: for a tablet instead of a phone, or the reverse.
// It can't be replaced while it shows a box or a loading screen, which belong to it.
static bool IsOfOtherLayout() {
  return GameManager::Exists() && GameManager::Instance().isForPad != ApplicationUtil::IsDeviceForPad() &&
         !GameManager::Instance().HavePopupCanvas() && !FindFirst<TransitionScreen>();
}

void SwitchTo(AppType app, UiChange change) {
  const bool isOther = GameManager::Exists() && (GameManager::Instance().app != app || IsOfOtherLayout());
  const bool renews = change == UiChange::Always || (change == UiChange::IfOther && isOther);
  if (renews) GameManager::DestoryInstance();
  LevelSceneHelper::appType = app;
  if (renews) GameManager::Instance().Init();
}

void RenewForLayout() {
  if (!IsOfOtherLayout() || GameManager::Instance().GetIsShowStatus()) return;
  SwitchTo(LevelSceneHelper::appType, UiChange::Always);
}

}  // namespace sprout
