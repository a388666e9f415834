#pragma once
// The buttons of a home that lead to scenes, by their tags.
#include <span>
#include <string>
#include <string_view>

namespace sprout {

struct SceneDoor {
  static void Enter(std::string scene);
  static void AskParents(std::string scene);  // and enter then

  std::string_view tag;
  const char* scene;
  void (*load)(std::string scene) = Enter;
};
void OpenDoor(std::span<const SceneDoor> doors, std::string_view tag);  // nothing for an unknown one

}  // namespace sprout
