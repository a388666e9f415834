// Shows a part of the toy town as the background of a scene. Which part is shown depends on the running
// lesson.
#include "engine/ui/Image.h"
#include "platform/LessonState.h"

namespace sprout {

class LessonScenery : public Component {
 public:
  void Awake() override {
    const int lesson = std::max(LevelSceneHelper::LevelId, 1);
    Ref(object->Get<Image>())->picture = Load<Picture>(fmt::format("Sprites/EnglishMainNew/bg/{}", lesson));
  }
};
DESCRIBE(LessonScenery);

}  // namespace sprout
