#pragma once
// The last step before a pinyin lesson or training level opens: its package must hold the first scene, and
// the script. Otherwise it is fetched again at the next attempt.
#include "pinyin/downloads/PinyinPackages.h"
#include "resources/queues/PackageStep.h"

namespace sprout {

class FileExistQueueItemPinYin : public PackageStep {
 public:
  FileExistQueueItemPinYin(std::shared_ptr<LocalLevelResInfo> res, bool canSkinException,
                           std::string fileName)
      : PackageStep(QueueItemType::FileExist, std::move(res), canSkinException),
        fileName(std::move(fileName)) {}
  void Begin() override;

 private:
  void Refuse(std::string message);
  const std::string fileName;  // in the package's folder of bundles
};

}  // namespace sprout
