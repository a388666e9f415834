#include "engine/core/World.h"
#include "engine/draw/Spotlight.h"

namespace sprout {

// Lays its object, and the hole of the spotlight on it, over those that a guide points at, whichever canvas
// and layout they are in.
class GuideSpot : public Component {
 public:
  void LateUpdate() override {
    std::vector<Vec2> corners;
    for (const std::string& path : targets)
      if (const Object* target = FindObject(path))
        for (Vec2 corner : target->WorldCorners()) corners.push_back(object->Parent()->ToLocal(corner));
    if (corners.empty()) return;
    const auto [left, right] = std::ranges::minmax(corners, {}, &Vec2::x);
    const auto [bottom, top] = std::ranges::minmax(corners, {}, &Vec2::y);
    const Vec2 size{std::max(right.x - left.x + Margin, least), std::max(top.y - bottom.y + Margin, least)};
    RectPlace place = object->GetRect();
    place.position = Vec2{left.x + right.x, bottom.y + top.y} / 2;
    place.size = size;
    if (place == object->GetRect()) return;
    object->SetRect(place);
    object->Get<Spotlight>()->size = size;
    // At the lower edge there is no room below, so the finger points from above.
    const bool isLow = bottom.y < object->Parent()->LocalBox().y + FingerLength;
    finger->SetLocalRotation(isLow ? 180 : 0);
    finger->SetAnchoredPosition({0, isLow ? size.y / 2 - Margin : 0});
  }

 private:
  DESCRIBED;
  static constexpr float Margin = 24, FingerLength = 100;
  Ref<Object> finger;
  std::vector<std::string> targets;
  float least = 0;  // of its width and height
};

DESCRIBE(GuideSpot, Field(finger), Field(targets), Field(least));

}  // namespace sprout
