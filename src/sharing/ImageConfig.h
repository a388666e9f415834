#pragma once
// A list of pictures that a scene sets and its screens look up by index.
#include <vector>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

class ImageConfig : public Component {
 public:
  static ImageConfig* getInstance();  // null in scenes without an ImageConfig
  void Awake() override;

  std::vector<Asset<Picture>> images{Asset<Picture>{}};
};

}  // namespace sprout
