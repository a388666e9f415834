#pragma once
// Fetches pinyin's adverts and keeps their pictures in a folder of their own.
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
  void GetSplashAd();  // fetches the advert that the splash screen shows next time
  // Returns the stored picture, or downloads and stores it; null if that fails.
  static Awaited<Asset<Picture>> DownloadAdImage(std::string url);

 private:
  static AsyncImageBehaviour& Pictures();
};

}  // namespace sprout
