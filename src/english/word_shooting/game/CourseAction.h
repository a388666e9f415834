#pragma once
// The tutorial of the word-shooting game. When the first monster comes into sight, all monsters stop and a
// finger points at it.
#include "engine/skeleton/Armature.h"
#include "platform/PreferenceKey.h"

namespace sprout::ZazariZuvi {

class CourseAction : public Component {
 public:
  static constexpr PreferenceKey<int> IsDone{{"nature_course"}};
  Ref<Armature> finger;  // an additional finger, which only some scenes have
  bool isTrigger = false;

  void EndPointing();  // called when the child has tapped the monster
  void Start() override;
  void Update() override;

 private:
  float trigger_point = 0;
  Ref<Object> mask;
};

}  // namespace sprout::ZazariZuvi
