// A home's button that leads to the fish tank. It goes when the parents have switched the tank off.
#include "engine/core/Object.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

struct FishTankDoor : Component {
  void Start() override { object->SetActive(UserDefaultKey::IsFishTankShow.Get(1) == 1); }
};

DESCRIBE(FishTankDoor);

}  // namespace sprout
