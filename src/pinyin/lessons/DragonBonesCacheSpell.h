#pragma once
// Reads the skeletons of a pinyin lesson's next scene before it is shown, one file a frame.
#include "engine/core/Task.h"

namespace sprout::DragonBonesCacheSpell {

Task LoadData();  // ends with MsgConstSpell::LoadDragonBonesDataComplete, whatever was missing

}  // namespace sprout::DragonBonesCacheSpell
