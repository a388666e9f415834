// What literacy does when a child has to rest.
#include "lessons/LevelSceneHelper.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "progress/play_time/PlayTimeLimit.h"

namespace sprout {

static const bool isRegistered = [] {
  restSurroundings[AppType::Chinese] = {.openHome = PackageSceneHelper::LoadMainScene,
                                        .cover = [](bool show) {
                                          if (!show) return LevelSceneHelper::HideToolbarNoStatus();
                                          // The module begins anew, even if it was about to end.
                                          LevelSceneHelper::ForbidPauseScene = false;
                                          if (LevelSceneHelper::isShowingToolbar)
                                            LevelSceneHelper::ShowToolbar();
                                        }};
  return true;
}();

}  // namespace sprout
