/*
 * Looks up a door by its tag and calls its load function with its scene, either directly or behind
 * the parental gate.
 */
#include "navigation/SceneDoors.h"

#include "engine/scene/Scenes.h"
#include "navigation/loading/PackageSceneHelper.h"

namespace sprout {

void SceneDoor::Enter(std::string scene) { Scenes::Load(std::move(scene)); }
void SceneDoor::AskParents(std::string scene) {
  PackageSceneHelper::AskParents([scene] { Enter(scene); });
}

void OpenDoor(std::span<const SceneDoor> doors, std::string_view tag) {
  // The search stops at the first match.
  for (const SceneDoor& door : doors)
    if (door.tag == tag) return door.load(door.scene);
}

}  // namespace sprout
