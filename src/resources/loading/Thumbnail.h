#pragma once
#include "engine/files/Files.h"
#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {

// Shows a picture from the web. It is downloaded only once and then read from `file`, where it was stored.
// Until the picture is loaded, the built-in picture `placeholderName` is shown.
inline void ShowThumbnail(const std::string& url, const std::string& file, Image* image,
                          const std::string& placeholderName = {}) {
  ShowPlaceholder(image, placeholderName);
  if (url.empty()) return;
  if (FileExists(file)) AsyncImageBehaviour::Instance()->LoadLocalImage(url, image, file);
  else AsyncImageBehaviour::Instance()->DownloadImage(url, image, file);
}

}  // namespace sprout
