#include "navigation/PhoneBinding.h"

#include "engine/core/Convert.h"
#include "navigation/loading/PackageSceneHelper.h"

namespace sprout::PhoneBinding {

void OpenPartnerPage() {
  if (PackageSceneHelper::MayOpen("KdvBindScene")) PackageSceneHelper::LoadSceneNew("KdvBindScene");
}

void Answer(const Object& dialog, const Action& bindingSuccess, const Action& actionBack) {
  for (auto* part : dialog.GetAllBelow<Component>(true)) {
    const Type* type = Type::Of(*part);
    if (!type || !type->FindField("bindingSuccess")) continue;
    SetField(*part, "bindingSuccess", Conversion<Action>::To(bindingSuccess));
    if (actionBack) SetField(*part, "actionBack", Conversion<Action>::To(actionBack));
  }
}

}  // namespace sprout::PhoneBinding
