#include "ui/SwitchTo.h"

#include "ui/GameManager.h"

namespace sprout {

void SwitchTo(AppType app, UiChange change) {
  const bool isOther = GameManager::Exists() && GameManager::Instance().app != app;
  const bool renews = change == UiChange::Always || (change == UiChange::IfOther && isOther);
  if (renews) GameManager::DestoryInstance();
  LevelSceneHelper::appType = app;
  if (renews) GameManager::Instance().Init();
}

}  // namespace sprout
