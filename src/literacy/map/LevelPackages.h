#pragma once
// The packages that a literacy level needs before it can open: those of its modules or of its test,
// and those that they share with other levels.
#include "resources/lists/LevelCatalogue.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

// Puts all steps into the queue. When a list does not know the level, it is fetched anew and people are told.
Result<void> AddLevelPackages(BatchDownloadQueue& queue, const LevelListInfo& level,
                              const DownloadStep::Progress& progress);

}  // namespace sprout
