#pragma once
// Preloads the skeleton animations of a pinyin lesson's next scene, one file per frame.
#include "engine/core/Task.h"

namespace sprout::DragonBonesCacheSpell {

Task LoadData();  // always ends with MsgConstSpell::LoadDragonBonesDataComplete, even if files were missing

}  // namespace sprout::DragonBonesCacheSpell
