#include "navigation/SceneDoors.h"

#include "engine/scene/Scenes.h"
#include "ui/GameManager.h"

namespace sprout {

void SceneDoor::Enter(std::string scene) { Scenes::Load(std::move(scene)); }
void SceneDoor::AskParents(std::string scene) {
  GameManager::Instance().ShowParentalgate([scene] { Scenes::Load(scene); });
}

void OpenDoor(std::span<const SceneDoor> doors, std::string_view tag) {
  for (const SceneDoor& door : doors)
    if (door.tag == tag) return door.load(door.scene);
}

}  // namespace sprout
