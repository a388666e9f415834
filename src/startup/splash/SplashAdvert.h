#pragma once
// The advert that may appear when the application starts. The app centre's settings say which pictures it
// has, where its button is and what that opens.
#include <functional>
#include <string_view>

#include "engine/core/Object.h"
#include "engine/ui/Image.h"

namespace sprout {

class SplashAdvert : public Component {
 public:
  static bool IsWanted();  // whether there is an advert and the user hasn't turned it off
  // Downloads the advert's pictures. `ready` gets false if there is none or if the settings are invalid.
  void Prepare(std::function<void(bool)> ready);
  void Show();

 private:
  DESCRIBED;
  bool PlaceButton(std::string_view size, std::string_view position);
  Ref<Image> picture, button;
  Ref<Object> btnBenotin, btnSkip;
};

// Returns where a button is anchored on the screen, as the lower left and the upper right anchor. `name`
// comes from the settings, such as "TopLeft"; an unknown name gives the middle of the screen.
std::pair<Vec2, Vec2> ReturnAnchorPresets(std::string_view name);

}  // namespace sprout
