#include "engine/core/Type.h"
#include "pinyin/loading/PinyinLoader.h"
#include "pinyin/training/TrainLevelManager.h"
#include "platform/AndroidHelper.h"

namespace sprout {

// The loading scene between the screens of the syllable training. It loads the level that comes next, or
// frees the one that has ended.
class TrainLoadingBehaviour : public Component {
 public:
  void Start() override {
    using namespace TrainConstants;
    TrainLevelManager& manager = TrainLevelManager::getInstance();
    const std::string next =
        manager.NextSceneName.empty() ? SECONDARY_SELECT_LEVEL_SCENE_NAME : manager.NextSceneName;
    auto load = [next] { AndroidHelper::LoadScene(next); };
    if (next == LEVEL_FIRST_SCENE_NAME) manager.LoadResourcesBunld(next);
    else if (next == SECONDARY_SELECT_LEVEL_SCENE_NAME || next.find(MAIN_SCENE_NAME) != next.npos)
      ResourcesHelper::RemoveResources(load, 0, "TrainLoadingBehaviour_RemoveResources");
    else load();
  }
};

DESCRIBE(TrainLoadingBehaviour);

}  // namespace sprout
