/*
 * Sends leaving, restarting and the end of loading to the running LessonFlow; this
 * LoadSceneComplete replaces the inherited one and doesn't call it.
 */
#include "lessons/LevelHotPatchCtrl.h"

#include "lessons/LessonFlow.h"
#include "lessons/LevelSceneHelper.h"

namespace sprout {

LevelHotPatchCtrl::LevelHotPatchCtrl() {
  ActionBack = LevelSceneHelper::ActionBack;
  ActionReset = LevelSceneHelper::ActionReset;
  NoAddBackButton = true;
}

void LevelHotPatchCtrl::LoadSceneComplete() { LessonFlow::Current().SceneLoaded(ModuleName, SceneName); }

void StartLoading(std::shared_ptr<BaseLoadCtrl> load) {
  LoadingCtrl::getInstance().AddScene(std::move(load));
  LoadingCtrl::getInstance().GoLoading();
}

}  // namespace sprout
