#pragma once
// Pinyin's adverts. Their pictures are kept like all others, but in a folder of their own.
#include <string>

#include "engine/core/Task.h"
#include "platform/Singleton.h"
#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {

class AdService : public Singleton<AdService> {
 public:
  static std::string GetSavePath();
  static std::string GetFileName(const std::string& url) { return Pictures().GetFileName(url); }
  static bool ExistsAdImage(const std::string& adUrl);

  static bool HasSplashAd();
  void GetSplashAd();  // for the next time that its screen opens
  // The picture from the device, or else fetched and kept; none when it cannot be had.
  static Awaited<Asset<Picture>> DownloadAdImage(std::string url);

 private:
  static AsyncImageBehaviour& Pictures();
};

}  // namespace sprout
