#pragma once
// The packages that a literacy level needs before it can open: those of its modules or of its test, and
// packages that it shares with other levels.
#include "resources/lists/LevelCatalogue.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

// Adds all download steps to the queue. If a list doesn't contain the level, reloads the list and returns
// an error message to show.
Result<void> AddLevelPackages(BatchDownloadQueue& queue, const LevelListInfo& level,
                              const DownloadStep::Progress& progress);

}  // namespace sprout
