#pragma once
// Loads the skeleton animations of a pinyin lesson's next scene in advance, one file in each frame.
#include "engine/core/Task.h"

namespace sprout::DragonBonesCacheSpell {

Task LoadData();  // sends MsgConstSpell::LoadDragonBonesDataComplete at its end, even if files were missing

}  // namespace sprout::DragonBonesCacheSpell
