#pragma once
// Mends gaps whenever the literacy home opens: the learned levels of the back end and those of this device
// are merged, and characters of learned levels count as mastered.
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "platform/Singleton.h"

namespace sprout {

class LevelIdSyncManager : public Singleton<LevelIdSyncManager> {
 public:
  void ChineseSyncLevel();
  static void SyncChineseService(const std::vector<int>& datalocalLevelIdList);

 private:
  static Task CountAgainWhenSent(std::string learner);
};

}  // namespace sprout
