#pragma once
// The tutorial, on the first monster: as soon as that is in sight the line stops, and a finger points at it.
#include "engine/skeleton/Armature.h"
#include "platform/PreferenceKey.h"

namespace sprout::ZazariZuvi {

class CourseAction : public Component {
 public:
  static constexpr PreferenceKey<int> IsDone{{"nature_course"}};
  Ref<Armature> finger;  // a second one, if the scene has it
  bool isTrigger = false;

  void EndPointing();  // its monster was tapped
  void Start() override;
  void Update() override;

 private:
  float trigger_point = 0;
  Ref<Object> mask;
};

}  // namespace sprout::ZazariZuvi
