/*
 * Looks up a button by its tag and runs its load function, which opens the scene directly or after
 * the parental gate.
 */
#include "navigation/SceneButtons.h"

#include "engine/scene/Scenes.h"
#include "navigation/loading/PackageSceneHelper.h"

namespace sprout {

void SceneButton::Enter(std::string scene) { Scenes::Load(std::move(scene)); }
void SceneButton::AskParents(std::string scene) {
  PackageSceneHelper::AskParents([scene] { Enter(scene); });
}

void OpenScene(std::span<const SceneButton> buttons, std::string_view tag) {
  // If two buttons share a tag, the first one wins.
  for (const SceneButton& button : buttons)
    if (button.tag == tag) return button.load(button.scene);
}

}  // namespace sprout
