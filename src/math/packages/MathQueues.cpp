#include "math/packages/MathQueues.h"

#include "math/packages/MathLevelResService.h"
#include "platform/MsgConst.h"
#include "platform/TextFormats.h"

namespace sprout {

static constexpr DownloadKind WithPanel{.name = "MathDownloadQueueItem",
                                        .damaged = "文件完整性校验失败，",
                                        .mostRestarts = 2,
                                        .pause = 3,
                                        .clearsLevel = false};

MathDownloadQueueItem::MathDownloadQueueItem(std::shared_ptr<PackageRecord> res, bool canSkin)
    : DownloadStep(WithPanel, std::move(res), canSkin, MsgConst::ReloadDownload) {}

std::string MathDownloadQueueItem::LevelNumber() const {
  return ApplicationUtil::GetChineseNum(resInfo->LevelId);
}

std::shared_ptr<BatchQueue> MathLevelBGDownload::QueueFor(int levelId) const {
  return SilentQueueOf(MathLevelResService::getInstance().PackagesOf(levelId));
}

}  // namespace sprout
