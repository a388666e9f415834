#pragma once
// An advertisement that may be shown when the application starts. Its pictures, its link and the position of
// its button come from the app centre's settings.
#include <functional>
#include <string_view>

#include "engine/core/Object.h"
#include "engine/ui/Image.h"

namespace sprout {

class SplashAdvert : public Component {
 public:
  static bool IsWanted();  // true if there is an advertisement that the user has not turned off
  // Downloads the pictures. `ready` gets false if there is no picture or if the settings are invalid.
  void Prepare(std::function<void(bool)> ready);
  void Show();

 private:
  DESCRIBED;
  bool PlaceButton(std::string_view size, std::string_view position);
  Ref<Image> picture, button;
  Ref<Object> btnBenotin, btnSkip;
};

// The anchors for a name used in the settings, as [lower left, upper right]. Unknown names give the middle.
std::pair<Vec2, Vec2> ReturnAnchorPresets(std::string_view name);

}  // namespace sprout
