/*
 * Starts the download of a picture by its position in `names`; if the list is empty, does nothing
 * and never calls `action`.
 */
#include "knowledge/player/SceneCaches.h"

namespace sprout {

using PicbookV2::AudiosCache, PicbookV2::PicBookSecondAlbumInfo;

void PicBookSecondAlbumInfo::__LoadSprite(int index, std::function<void(Asset<Picture>)> action) {
  if (!names.empty()) StartTask(FetchMedia<Picture>(names.at(index), {}, std::move(action)));
}

DESCRIBE(AudiosCache, Method(AddClip));
DESCRIBE(PicBookSecondAlbumInfo, Field(names));

}  // namespace sprout
