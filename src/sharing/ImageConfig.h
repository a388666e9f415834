#pragma once
// A table of pictures that a scene fills and its screens read by number.
#include <vector>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

class ImageConfig : public Component {
 public:
  static ImageConfig* getInstance();  // none outside its scene
  void Awake() override;

  std::vector<Asset<Picture>> images{Asset<Picture>{}};
};

}  // namespace sprout
