#pragma once
// The pictures of pinyin's adverts: each is fetched once and kept in a folder, under the hash of its address.
#include <string>

#include "engine/core/Task.h"
#include "engine/draw/Picture.h"
#include "platform/Singleton.h"

namespace sprout {

class AdService : public Singleton<AdService> {
 public:
  AdService();
  const std::string& GetSavePath() const { return savePath; }
  static std::string GetFileName(std::string_view url);
  bool ExistsAdImage(const std::string& adUrl) const;

  void GetSplashAd();  // for the next time that its screen opens
  Task DownloadAdImage(std::string url);
  // A damaged file is deleted, to be fetched again.
  Awaited<Asset<Picture>> Read(const std::string& url) const;

 private:
  const std::string savePath;
};

}  // namespace sprout
