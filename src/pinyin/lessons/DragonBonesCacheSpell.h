#pragma once
// Loads the skeleton animations of a pinyin lesson's next scene in advance, one file in each frame.
#include "engine/core/Task.h"

namespace sprout::DragonBonesCacheSpell {

// Loads the animations. Then sends the message MsgConstSpell::LoadDragonBonesDataComplete, even if files were
// missing.
Task LoadData();

}  // namespace sprout::DragonBonesCacheSpell
