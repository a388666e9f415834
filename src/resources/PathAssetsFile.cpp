#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"

namespace sprout {

// A list of pictures and sounds from one folder. A scene file contains this component, and the scene's level
// script reads the list.
struct PathAssetsFile : Component {
  std::string path;
  std::vector<Asset<Picture>> img;
  std::vector<Asset<Clip>> mp3;
};
DESCRIBE(PathAssetsFile, Field(path), Field(img), Field(mp3));

}  // namespace sprout
