#include "resources/queues/FileStep.h"

#include "engine/files/Files.h"
#include "platform/AppConst.h"

namespace sprout {

void FileStep::Begin() {
  if (IsAlwaysThere() || FileExists(checkFile)) return Complete();
  auto self = Keep(this);
  LogWarning("未找到{}", checkFile);
  resInfo->Forget();
  Fail(MissingText());
  SaveConfig();
}

bool BatchFileExistItem::IsAlwaysThere() const { return resInfo->LevelId <= AppConst::InBundleLevel; }

}  // namespace sprout
