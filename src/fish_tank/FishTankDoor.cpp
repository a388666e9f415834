// The button on a home screen that opens the fish tank. It is hidden if the parents have switched the fish
// tank off.
#include "engine/core/Object.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

struct FishTankDoor : Component {
  void Start() override { object->SetActive(UserDefaultKey::IsFishTankShow.Get(1) == 1); }
};

DESCRIBE(FishTankDoor);

}  // namespace sprout
