#pragma once
// The last step before a pinyin lesson or training level opens. It checks that the package contains the first
// scene and the script. If one is missing, the package is downloaded again when the child opens the lesson
// next time.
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
  const std::string fileName;  // the name of the bundle that the package must contain
};

}  // namespace sprout
