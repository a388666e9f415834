#pragma once
// Mends gaps whenever the literacy home opens: learned levels that the back end lacks are sent again, and
// characters of learned levels count as mastered.
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "platform/Singleton.h"

namespace sprout {

class LevelIdSyncManager : public Singleton<LevelIdSyncManager> {
 public:
  void ChineseSyncLevel();
  static void IEChineseSyncLevel(int levelId, std::function<void(bool)> sent = {});  // sends it again
  static void SyncChineseService(const std::vector<int>& datalocalLevelIdList);

 private:
  static Task SendLevels(std::vector<int> levels, std::string learner);
};

}  // namespace sprout
