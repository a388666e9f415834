#pragma once
#include "engine/files/Files.h"
#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {

// Shows the picture of an address that a list keeps in a file of its own; it is fetched only once.
inline void ShowThumbnail(const std::string& url, const std::string& file, Image* image) {
  if (url.empty()) return;
  if (FileExists(file)) AsyncImageBehaviour::Instance()->LoadLocalImage(url, image, file);
  else AsyncImageBehaviour::Instance()->DownloadImage(url, image, file);
}

}  // namespace sprout
