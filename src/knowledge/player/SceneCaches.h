#pragma once
// Two small components that the scenes of the courses use: one keeps sounds in memory, the other downloads
// pictures.
#include "engine/core/Object.h"
#include "knowledge/api/CourseMedia.h"

namespace sprout::PicbookV2 {

class AudiosCache : public Component {
 public:
  struct Clip {
    int item_id = 0, album_id = 0;
    Asset<sprout::Clip> clip;
  };
  std::vector<Clip> clips;
  void AddClip(int album_id, int item_id, Asset<sprout::Clip> clip) {
    clips.push_back({item_id, album_id, clip});
  }
};

class PicBookSecondAlbumInfo : public Component {
 public:
  std::vector<std::string> names;  // the URLs of the pictures to download
  void __LoadSprite(int index, std::function<void(Asset<Picture>)> action);
};

}  // namespace sprout::PicbookV2
