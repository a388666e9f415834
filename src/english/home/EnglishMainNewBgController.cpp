#include "english/home/EnglishMainNewBgController.h"

#include "engine/motion/Tween.h"
#include "engine/ui/Image.h"

namespace sprout {

Object* EnglishMainNewBgController::AddBackground(int index) {
  Object* background = Object::Create(fmt::format("bg{}", index + 1), object);
  background->Stretch();
  background->Add<Image>()->picture = Load<Picture>(fmt::format("Sprites/EnglishMainNew/bg/{}", index + 1));
  return background;
}

// Fades the new background in. The old background stays visible behind it, so that nothing else shows
// through.
void EnglishMainNewBgController::ShowBGbyIndex(int tagIndex) {
  if (tagIndex == curIndex) return;
  curIndex = tagIndex;
  const Ref<Object> old = shown;
  shown = AddBackground(tagIndex);
  shown->groupAlpha = 0;
  FadeTo(shown, 1, {.time = payTime, .ease = Ease::Linear, .end = [old] { Destroy(old); }});
}

DESCRIBE(EnglishMainNewBgController, Field(payTime), Method(ShowBGbyIndex));

}  // namespace sprout
