#pragma once
// Opens one of the four modules of a literacy level from the dictionary, and downloads it first if necessary.
#include "resources/lists/LevelResService.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

// Returns the running download queue; null if the module opened immediately or isn't available. If `owner` is
// destroyed during the download, the module doesn't open.
std::shared_ptr<LevelQueue> EnterSingleModule(int levelId, LevelResType module, Ref<Component> owner);

}  // namespace sprout
