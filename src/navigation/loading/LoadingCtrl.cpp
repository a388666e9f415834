/*
 * Moves from scene to scene by taking one load controller at a time from a queue. GoLoading makes
 * the front of the queue current and opens a loading screen, which then calls LoadScene to run the
 * controller's Begin. The controller stays current afterwards, so that GoBack can still find its
 * ActionBack, and a call with an empty queue loads it again.
 */
#include "navigation/loading/LoadingCtrl.h"

#include "engine/scene/Scenes.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/SubApp.h"
#include "platform/SubAppBehaviour.h"
#include "ui/GameManager.h"

namespace sprout {

BaseLoadCtrl::BaseLoadCtrl()
    : LoadSceneType(LevelSceneHelper::appType == AppType::Math      ? LoadingType::MathLoading1
                    : LevelSceneHelper::appType == AppType::English ? LoadingType::Loading1
                                                                    : LoadingType::Loading2) {}

LoadingCtrl& LoadingCtrl::getInstance() {
  static auto* instance = new LoadingCtrl;
  return *instance;
}

void LoadingCtrl::TurnBack(std::shared_ptr<BaseLoadCtrl> load) {
  RemoveScene();
  AddScene(std::move(load));
  GoLoading();
  // This must follow GoLoading, which clears `sceneLeft`.
  sceneLeft = Scenes::ActiveName();
}

void LoadingCtrl::GoLoading() {
  // While the scene that TurnBack left is still active, a further request comes from that scene,
  // so its queue is dropped.
  if (IsLoading && !sceneLeft.empty() && sceneLeft == Scenes::ActiveName()) return RemoveScene();
  sceneLeft.clear();
  IsLoading = true;
  if (!sceneQueue.empty()) {
    currentItem = sceneQueue.front();
    sceneQueue.pop_front();
  }
  // A controller that was cancelled earlier may be loaded again, so its mark is removed.
  if (currentItem) currentItem->isGivenUp = false;
  if (!currentItem) Scenes::Load(ApplicationUtil::GetMainSceneName());
  else if (IsTransition(currentItem->LoadSceneType))
    GameManager::Instance().ShowTransition(currentItem->AutoTranstion, currentItem->LoadSceneType);
  else Scenes::Load("LoadingScene");
}

void LoadingCtrl::LoadScene() {
  // The local pointer keeps the controller alive even if Begin starts another load that replaces
  // `currentItem`.
  if (auto load = currentItem) load->Begin();
  else GoLoading();
}

void LoadingCtrl::GiveUp() {
  RemoveScene();
  if (currentItem) currentItem->isGivenUp = true;
  IsLoading = false;
}

void LoadingCtrl::GoBack() {
  auto load = currentItem;
  bool hasWayBack = load && load->ActionBack;
  if (!hasWayBack) BehaviourOf(LevelSceneHelper::appType).LeaveLesson();
  GiveUp();
  GameManager::Instance().HideTransition();
  if (!hasWayBack) return PackageSceneHelper::LoadMainScene();
  // This runs last, because it may queue a new load, which GiveUp would cancel.
  load->ActionBack();
}

bool LoadingCtrl::IsLeaving() { return Scenes::IsBusy() || getInstance().IsLoading; }

}  // namespace sprout
