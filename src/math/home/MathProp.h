#pragma once
// A floating object in the background of the mathematics home screen. When it is tapped, it reacts, flies
// away, and then sends the message `Gone` over the message bus.
#include "engine/core/Object.h"

namespace sprout {

class MathProp : public Component {
 public:
  static constexpr std::string_view Gone = "DestroyProps";
  static constexpr int Variants = 7;

  void onMoveClick();
  void TweenMoveTo(std::string path, float time);
  void Start() override;

 private:
  DESCRIBED;
  static Task Leave(Ref<MathProp> prop);
  int variant = 1;
};

}  // namespace sprout
