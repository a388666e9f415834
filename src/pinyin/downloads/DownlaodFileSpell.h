#pragma once
// Pinyin's own downloader, for the lesson that is waited for and for those in the background.
#include "resources/download/DownlaodFile.h"

namespace sprout {

class DownlaodFileSpell : public DownlaodFile {
 public:
  static DownlaodFileSpell& _Instance();
  // In the background, a failure of the network only counts as a stall.
  Result<DownloadHandler*> StartDownload(std::string url, std::string savePath, bool checkSpeed,
                                         bool isDownloadService, int levelId);
  Result<DownloadHandler*> StartDownload(std::string url, std::string savePath, int levelId) {
    return StartDownload(std::move(url), std::move(savePath), true, false, levelId);
  }
};

}  // namespace sprout
