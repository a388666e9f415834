#pragma once
// Pinyin's downloader. It fetches both the lesson that the child waits for and those in the background.
#include "resources/download/DownlaodFile.h"

namespace sprout {

class DownlaodFileSpell : public DownlaodFile {
 public:
  static DownlaodFileSpell& _Instance();
  // For a background download (`isDownloadService`), a network error counts as a stall, not as a failure.
  Result<DownloadHandler*> StartDownload(std::string url, std::string savePath, bool checkSpeed,
                                         bool isDownloadService, int levelId);
  Result<DownloadHandler*> StartDownload(std::string url, std::string savePath, int levelId) {
    return StartDownload(std::move(url), std::move(savePath), true, false, levelId);
  }
};

}  // namespace sprout
