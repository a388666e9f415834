/*
 * Keeps the queue of scene loads, starts the next one and finds the way back when one is given up.
 */
#include "startup/loading/LoadingCtrl.h"

#include "platform/SubApp.h"
#include "startup/loading/PackageSceneHelper.h"

namespace sprout {

BaseLoadCtrl::BaseLoadCtrl()
    : LoadSceneType(LevelSceneHelper::appType == AppType::Math      ? LoadingType::MathLoading1
                    : LevelSceneHelper::appType == AppType::English ? LoadingType::Loading1
                                                                    : LoadingType::Loading2) {}

LoadingCtrl& LoadingCtrl::getInstance() {
  // Never deleted, so it stays usable while the program shuts down.
  static auto* instance = new LoadingCtrl;
  return *instance;
}

void LoadingCtrl::GoLoading() {
  IsLoading = true;
  // With an empty queue currentItem stays, so the same load begins again.
  if (!sceneQueue.empty()) {
    currentItem = sceneQueue.front();
    sceneQueue.pop_front();
  }
  LoadScene();
}

void LoadingCtrl::LoadScene() {
  if (auto load = currentItem) load->Begin();
}

void LoadingCtrl::GoBack() {
  RemoveScene();
  if (auto load = currentItem; load && load->ActionBack) {
    // Cleared before ActionBack, which may start another load; clearing it afterwards would wipe
    // out that load's flag.
    IsLoading = false;
    load->ActionBack();
  } else {
    PackageSceneHelper::LoadMainScene();
  }
}

}  // namespace sprout
