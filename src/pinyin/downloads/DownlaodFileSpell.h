#pragma once
// The pinyin sub-app's downloader, for the lesson that the child waits for as well as for background
// downloads.
#include "resources/download/DownlaodFile.h"

namespace sprout {

class DownlaodFileSpell : public DownlaodFile {
 public:
  static DownlaodFileSpell& _Instance();
  // `isDownloadService` marks a background download. A network error then only counts as a stall, not as a
  // failure.
  Result<DownloadHandler*> StartDownload(std::string url, std::string savePath, bool checkSpeed,
                                         bool isDownloadService, int levelId);
  Result<DownloadHandler*> StartDownload(std::string url, std::string savePath, int levelId) {
    return StartDownload(std::move(url), std::move(savePath), true, false, levelId);
  }
};

}  // namespace sprout
