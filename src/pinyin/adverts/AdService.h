#pragma once
// Downloads the adverts that the pinyin sub-app shows, and keeps their pictures in a folder.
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
  // Returns the picture of an advert. Downloads and stores it if the device doesn't have it yet; returns null
  // if that fails.
  static Awaited<Asset<Picture>> DownloadAdImage(std::string url);

 private:
  static AsyncImageBehaviour& Pictures();
};

}  // namespace sprout
