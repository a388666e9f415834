#include "resources/loading/AutoLayoutItems.h"

#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {

void AutoLayoutItems::SetNear(bool isNear) {
  auto* image = object->Get<Image>();
  if (!image || isload == isNear) return;
  isload = isNear;
  if (isNear) AsyncImageBehaviour::Instance()->SetImage(url, image);
  else AsyncImageBehaviour::Instance()->SetImage({}, image);  // an answer that is still to come is not for it
  if (!isNear) image->SetPicture(sp);
}

DESCRIBE(AutoLayoutItems, Field(url), Field(sp), Method(LoadImg), Method(DisposedImg));

}  // namespace sprout
