#pragma once
// The steps that download and unpack the packages of a pinyin lesson. Packages of the same kind, such as
// films, share a folder.
#include "pinyin/downloads/PinyinPackages.h"
#include "resources/queues/DownloadStep.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

// returns the path of the downloaded zip; empty if the package has no download address
std::string PinyinFilePath(const LocalLevelResInfo& package);

class DownloadQueueItemSpell : public DownloadStep {
 public:
  DownloadQueueItemSpell(std::shared_ptr<LocalLevelResInfo> res, bool canSkin);

 protected:
  // asks the user before mobile data is used, and then shows the parental gate
  void AskPermission() override;
  Result<DownloadHandler*> StartTransfer() override;
  DownlaodFile& Service() const override;
  void ShowPanel() override;
  void ShowProgress(float share, int64_t downloaded, int64_t total) override;
  void AskToWait() const;  // speaks, if the scene has a sound source for it and the download takes long
  void ShowCheck() override;
  void Save() override;
  std::string SavePath() const override { return PinyinFilePath(Package()); }
  std::string DamagedText() const override;

 private:
  const LocalLevelResInfo& Package() const { return static_cast<const LocalLevelResInfo&>(*resInfo); }
};

class UnZipResQueueItemPinYin : public UnzipStep {
 public:
  UnZipResQueueItemPinYin(std::shared_ptr<LocalLevelResInfo> res, bool canSkin);

 protected:
  void ShowPanel() override;
  void Save() override;
};

// A queue of download steps that closes the pinyin sub-app's progress panel at its end.
class LevelQueuePinYin : public LevelQueue {
 public:
  LevelQueuePinYin();
  // Adds steps to the queue that download all missing packages and then unpack them. Null packages are
  // ignored. With `mayLastFail` the download of the last package may fail. Returns whether anything must be
  // downloaded.
  bool AddPackages(std::initializer_list<std::shared_ptr<LocalLevelResInfo>> packages,
                   bool mayLastFail = false);

 protected:
  void OnEnd() override;
};

}  // namespace sprout
