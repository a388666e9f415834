#pragma once
// The advertisement that learners may see when the application starts. Its pictures, the button's place and
// the link come from the app centre's settings.
#include <functional>
#include <string_view>

#include "engine/core/Object.h"
#include "engine/ui/Image.h"

namespace sprout {

class SplashAdvert : public Component {
 public:
  static bool IsWanted();  // there is one, and the learner has not sent it away
  // Tells whether its picture has come; settings that cannot be read count as no advertisement.
  void Prepare(std::function<void(bool)> ready);
  void Show();

 private:
  DESCRIBED;
  bool PlaceButton(std::string_view size, std::string_view position);
  Ref<Image> picture, button;
  Ref<Object> btnBenotin, btnSkip;
};

// Anchors by the names in the settings, as [lower left, upper right]; the middle for an unknown one.
std::pair<Vec2, Vec2> ReturnAnchorPresets(std::string_view name);

}  // namespace sprout
