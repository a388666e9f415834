#pragma once
// The buttons of a home screen that open other scenes. Each button is identified by its tag.
#include <span>
#include <string>
#include <string_view>

namespace sprout {

struct SceneButton {
  static void Enter(std::string scene);
  // Shows the parental gate; if an adult passes it, the scene is opened.
  static void AskParents(std::string scene);

  std::string_view tag;
  const char* scene;
  void (*load)(std::string scene) = Enter;
};
// Opens the scene that belongs to the button with this tag; does nothing if the tag is unknown.
void OpenScene(std::span<const SceneButton> buttons, std::string_view tag);

}  // namespace sprout
