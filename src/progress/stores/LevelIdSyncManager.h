#pragma once
// Repairs the progress each time literacy's home opens: merges the learned levels of the back end and of this
// device, and marks the characters of learned levels as mastered.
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
