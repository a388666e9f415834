#pragma once
// The packages that a literacy level needs before it can open. These are the packages of its lesson or its
// test, and packages that it shares with other levels.
#include "resources/lists/LevelCatalogue.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

// Asks the server whether the lists of packages have changed, and loads those that have.
void RefreshLevelPackages();

// Adds the downloads of all packages that the level needs to the queue. If a list of packages doesn't contain
// the level, reloads that list and returns an error message to show.
Result<void> AddLevelPackages(BatchDownloadQueue& queue, const LevelListInfo& level,
                              const DownloadStep::Progress& progress);

}  // namespace sprout
