#pragma once
// Plays one module of a level again from the dictionary, and downloads it first if necessary.
#include "resources/lists/LevelResService.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

// Returns the running download queue; null if the module opened immediately or isn't available. The module
// doesn't open if `owner` was destroyed meanwhile.
std::shared_ptr<LevelQueue> EnterSingleModule(int levelId, LevelResType module, Ref<Component> owner);

}  // namespace sprout
