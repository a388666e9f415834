/*
 * Chooses the progress bar that fits the number of sentences and advances it: Next hides the
 * current mark, shows or hides the finished mark at the same index, and fades in the mark that
 * follows.
 */
#include "english/follow_talk/ToolBar.h"

#include "engine/motion/Tween.h"
#include "english/follow_talk/GlobalManager.h"

namespace sprout {
namespace FollowTalk {

void ToolBarTypeManager::Start() {
  // Three sentences give index 0 and five give 2. The signed size makes two sentences give -1
  // instead of a huge number.
  const auto index = std::ssize(Game().Sentences()) - 3;
  if (index >= 0 && index < std::ssize(Type)) Type[index]->SetActive(true);
  Destroy(this);
}

void ToolBarProcessManager::Next(bool isDone) {
  if (current_item_id >= obj.size()) return;
  Find(current_item_id)->SetActive(false);
  ToolBarManager::_instance->Find(current_item_id)->SetActive(isDone);
  if (++current_item_id < obj.size()) ShowCurrent();
}

void ToolBarProcessManager::ShowCurrent() {
  Object* current = Find(current_item_id);
  current->SetActive(true);
  current->groupAlpha = 0;
  FadeTo(current, 1, {.time = 0.8f});
}

}  // namespace FollowTalk

DESCRIBE(FollowTalk::ToolBarTypeManager, Field(Type));
DESCRIBE(FollowTalk::ToolBarManager, Field(obj));
DESCRIBE(FollowTalk::ToolBarProcessManager, Field(obj));

}  // namespace sprout
