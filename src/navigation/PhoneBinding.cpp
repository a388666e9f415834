#include "navigation/PhoneBinding.h"

#include "accounts/binding/BindingPhone.h"
#include "navigation/loading/PackageSceneHelper.h"

namespace sprout::PhoneBinding {

void OpenPartnerPage() { PackageSceneHelper::LoadSceneNew("KdvBindScene"); }

void Answer(const Object& dialog, const Action& bindingSuccess, const Action& actionBack) {
  auto* form = dialog.GetBelow<BindingPhone>(true);
  form->bindingSuccess = bindingSuccess;
  form->actionBack = actionBack;
}

}  // namespace sprout::PhoneBinding
