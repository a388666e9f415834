#pragma once
// Rewards of scenes in which a character is written twice: after the first time something happens and it
// begins again, after the second time the lesson ends.
#include <memory>

#include "writing/characters/OtherSetting.h"

namespace sprout {

std::unique_ptr<Reward> MakeRepeatedReward(AnimType type, OtherSetting& scene);  // none for other kinds

}  // namespace sprout
