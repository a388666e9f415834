#include "ui/Toast.h"

#include "engine/motion/Tween.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "ui/GameManager.h"

namespace sprout {

void ShowToast(std::string text) {
  constexpr double Shown = 3.5, Fading = 0.3;
  if (Object* old = FindObject("Toast")) Destroy(old);
  Object* toast = Create("ui/Toast", GameManager::Instance().object);
  if (!toast) return;
  toast->SetName("Toast");
  toast->GetBelow<Text>()->text = std::move(text);
  After(Shown, [toast = Ref(toast)] { FadeTo(toast, 0, {.time = Fading}); }, toast, TimeKind::Real);
  Destroy(toast, Shown + Fading);
}

}  // namespace sprout
