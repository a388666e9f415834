#pragma once
// Replays one module of a level from the dictionary, after a download when that is necessary.
#include "resources/lists/LevelResService.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

// Gives the queue that is fetching the module; none when it has opened at once or cannot be had. Nothing
// opens once the owner is gone.
std::shared_ptr<LevelQueue> EnterSingleModule(int levelId, LevelResType module, Ref<Component> owner);

}  // namespace sprout
