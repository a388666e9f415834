#pragma once
// The tutorial of the word-shooting game. When the first monster appears on the screen, all monsters stop and
// a finger points at it.
#include "engine/skeleton/Armature.h"
#include "platform/PreferenceKey.h"

namespace sprout::ZazariZuvi {

class CourseAction : public Component {
 public:
  static constexpr PreferenceKey<int> IsDone{{"nature_course"}};
  Ref<Armature> finger;  // a second pointing finger; null in scenes that have none
  bool isTrigger = false;

  void EndPointing();  // ends the tutorial; called when the child has tapped the monster
  void Start() override;
  void Update() override;

 private:
  float trigger_point = 0;
  Ref<Object> mask;
};

}  // namespace sprout::ZazariZuvi
