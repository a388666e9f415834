#pragma once
// A list of pictures that belongs to a scene. The scene's components find a picture by its index.
#include <vector>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

class ImageConfig : public Component {
 public:
  // Returns the list of pictures of the current scene; null if the scene has none.
  static ImageConfig* getInstance();
  void Awake() override;

  std::vector<Asset<Picture>> images{Asset<Picture>{}};
};

}  // namespace sprout
