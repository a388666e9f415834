#pragma once
// The steps that download and unzip a pinyin lesson's packages. Packages of one kind share a folder.
#include "pinyin/downloads/PinyinPackages.h"
#include "resources/queues/DownloadStep.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

// the path of the downloaded zip; empty if the package has no address
std::string PinyinFilePath(const LocalLevelResInfo& package);

class DownloadQueueItemSpell : public DownloadStep {
 public:
  DownloadQueueItemSpell(std::shared_ptr<LocalLevelResInfo> res, bool canSkin);

 protected:
  // before using mobile data, asks for confirmation and then shows the parental gate
  void AskPermission() override;
  Result<DownloadHandler*> StartTransfer() override;
  DownlaodFile& Service() const override;
  void ShowPanel() override;
  void ShowProgress(float share, int64_t downloaded, int64_t total) override;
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

// A LevelQueue that closes pinyin's progress panel at its end.
class LevelQueuePinYin : public LevelQueue {
 public:
  LevelQueuePinYin();
  // Queues the downloads of all missing packages, then their unzipping. Null packages are ignored. With
  // `mayLastFail` the last package may be missing. Returns whether anything is downloaded.
  bool AddPackages(std::initializer_list<std::shared_ptr<LocalLevelResInfo>> packages,
                   bool mayLastFail = false);

 protected:
  void OnEnd() override;
};

}  // namespace sprout
