#include "resources/widgets/AutoLayoutItems.h"

#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {

constexpr double Pause = 5;
constexpr int MostTries = 4;

void AutoLayoutItems::SetNear(bool isNear) {
  auto* image = object->Get<Image>();
  if (!image || isload == isNear) return;
  isload = isNear;
  again.Cancel();
  if (isNear) return Ask(MostTries);
  AsyncImageBehaviour::Instance()->SetImage({}, image);  // an answer that is still to come is not for it
  image->SetPicture(sp);
}

// What does not come is asked for again, but not for ever.
void AutoLayoutItems::Ask(int tries) {
  AsyncImageBehaviour::Instance()->SetImage(url, object->Get<Image>());
  if (tries == 1) return;
  again = After(
      Pause,
      [this, tries] {
        if (auto* image = object->Get<Image>(); image && image->Shows(sp)) Ask(tries - 1);
      },
      this, TimeKind::Real);
}

DESCRIBE(AutoLayoutItems, Field(url), Field(sp), Method(LoadImg), Method(DisposedImg));

}  // namespace sprout
