#include "engine/core/Frame.h"
#include "engine/core/World.h"
#include "engine/draw/Spotlight.h"

namespace sprout {

// Moves a tutorial's spotlight and pointing finger to the buttons that the tutorial explains, wherever they
// are on the screen. Only these buttons can then be tapped, so the tutorial closes if they are out of reach.
class GuideSpot : public Component {
 public:
  void LateUpdate() override {
    std::vector<Vec2> corners;
    for (const std::string& path : targets)
      if (const Object* target = FindObject(path))
        for (Vec2 corner : target->WorldCorners()) corners.push_back(object->Parent()->ToLocal(corner));
    if (!corners.empty()) LayOver(corners);
    const bool isInReach =
        !corners.empty() && object->Parent()->LocalBox().Contains(object->GetRect().position);
    outOfReach = isInReach ? 0 : outOfReach + Time::Delta();
    if (outOfReach > Patience) Destroy(object->Parent());
  }

 private:
  DESCRIBED;
  void LayOver(const std::vector<Vec2>& corners) {
    const auto [left, right] = std::ranges::minmax(corners, {}, &Vec2::x);
    const auto [bottom, top] = std::ranges::minmax(corners, {}, &Vec2::y);
    const Vec2 size{std::max(right.x - left.x + Margin, least), std::max(top.y - bottom.y + Margin, least)};
    RectPlace place = object->GetRect();
    place.position = Vec2{left.x + right.x, bottom.y + top.y} / 2;
    place.size = size;
    if (place == object->GetRect()) return;
    object->SetRect(place);
    object->Get<Spotlight>()->size = size;
    // Near the lower edge of the screen there is no room for the finger below the button, so it points from
    // above.
    const bool isLow = bottom.y < object->Parent()->LocalBox().y + FingerLength;
    finger->SetLocalRotation(isLow ? 180 : 0);
    finger->SetAnchoredPosition({0, isLow ? size.y / 2 - Margin : 0});
  }

  static constexpr float Margin = 24, FingerLength = 100;
  // How many seconds the tutorial waits at most for its buttons to slide in.
  static constexpr float Patience = 1;
  float outOfReach = 0;  // for how many seconds the tutorial's buttons have been missing
  Ref<Object> finger;
  std::vector<std::string> targets;
  float least = 0;  // the spotlight's smallest width and height
};

DESCRIBE(GuideSpot, Field(finger), Field(targets), Field(least));

}  // namespace sprout
