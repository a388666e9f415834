#pragma once
// Completes the learner's progress each time the home screen of the literacy sub-app opens. It merges the
// learned levels on the back end with those on this device, and marks their characters as mastered.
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
