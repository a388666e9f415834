#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"

namespace sprout {

// Lets a scene provide the pictures and sounds of a folder for its script.
struct PathAssetsFile : Component {
  std::string path;
  std::vector<Asset<Picture>> img;
  std::vector<Asset<Clip>> mp3;
};
DESCRIBE(PathAssetsFile, Field(path), Field(img), Field(mp3));

}  // namespace sprout
