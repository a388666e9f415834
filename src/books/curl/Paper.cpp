/*
 * Shows and hides a page through the alpha of its `CanvasGroup` instead of deactivating the
 * object, so a hidden page stays active but is transparent and catches no touches.
 */
#include "books/curl/Paper.h"

#include "engine/ui/CanvasGroup.h"

namespace sprout::BookUtility {

static void Show(Object* page, bool isShown) {
  auto* group = page->GetOrAdd<CanvasGroup>();
  group->SetAlpha(isShown ? 1 : 0);
  group->catchesTouches = isShown;
}

void ShowPage(Object* page) { Show(page, true); }

void HidePage(Object* page) {
  Show(page, false);
  page->SetSiblingIndex(0);
}

void CopyTransform(const Object* from, Object* to) {
  to->SetPosition(from->Position());
  to->SetRotation(from->Rotation());
  to->SetLocalScale(from->LocalScale());
}

}  // namespace sprout::BookUtility
