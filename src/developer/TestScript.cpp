#include "engine/core/Log.h"
#include "engine/scene/Template.h"
#include "lessons/LevelSceneHelper.h"
#include "platform/SubApp.h"

namespace sprout {

// Opens a literacy level without the map, and measures how long a template takes.
class TestScript : public Component {
 public:
  void ClickTest(int levelId) {
    LevelSceneHelper::LevelId = levelId;
    LevelSceneHelper::LoadFirstScene();
  }
  void ClickAnimTest() {
    const auto begin = std::chrono::steady_clock::now();
    Create("Prefabs/Test/themeTest", object);
    const std::chrono::duration<double, std::milli> time = std::chrono::steady_clock::now() - begin;
    LogInfo("ReadFileCallback totalTime={:.2f}", time.count());
  }
};
DESCRIBE(TestScript, Method(ClickTest), Method(ClickAnimTest));

}  // namespace sprout
