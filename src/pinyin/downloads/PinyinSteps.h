#pragma once
// The pinyin lessons' own steps. Their folders belong to the kinds of packages, not to the lessons.
#include "pinyin/downloads/PinyinPackages.h"
#include "resources/queues/DownloadStep.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

std::string PinyinFilePath(const LocalLevelResInfo& package);  // of its file; empty without an address

class DownloadQueueItemSpell : public DownloadStep {
 public:
  DownloadQueueItemSpell(std::shared_ptr<LocalLevelResInfo> res, bool canSkin);

 protected:
  void AskPermission() override;  // over mobile data, the child's parents are asked twice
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

// Like a LevelQueue; it closes the pinyin application's panel.
class LevelQueuePinYin : public LevelQueue {
 public:
  LevelQueuePinYin();
  // First all that lack are fetched, then all are unpacked; a package may be none. Only the last one has to
  // arrive. Tells whether anything is fetched.
  bool AddPackages(std::initializer_list<std::shared_ptr<LocalLevelResInfo>> packages,
                   bool mayLastFail = false);

 protected:
  void OnEnd() override;
};

}  // namespace sprout
