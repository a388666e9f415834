#pragma once
// The buttons of a home screen that open scenes, found by their tags.
#include <span>
#include <string>
#include <string_view>

namespace sprout {

struct SceneDoor {
  static void Enter(std::string scene);
  static void AskParents(std::string scene);  // shows the parental gate and then opens the scene

  std::string_view tag;
  const char* scene;
  void (*load)(std::string scene) = Enter;
};
void OpenDoor(std::span<const SceneDoor> doors, std::string_view tag);  // does nothing for an unknown tag

}  // namespace sprout
