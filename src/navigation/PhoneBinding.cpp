#include "navigation/PhoneBinding.h"

#include "accounts/binding/BindingPhone.h"
#include "engine/scene/Template.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"

namespace sprout::PhoneBinding {

void OpenPartnerPage() { PackageSceneHelper::LoadSceneNew("KdvBindScene"); }

void Open(std::string_view dialogPath, Object* parent, const Action& bindingSuccess) {
  Object* dialog = Create(dialogPath, parent);
  if (ApplicationUtil::IsDeviceForPad()) dialog->SetLocalScale(0.8f);
  Answer(*dialog, bindingSuccess);
}

void Answer(const Object& dialog, const Action& bindingSuccess, const Action& actionBack) {
  auto* form = dialog.GetBelow<BindingPhone>(true);
  form->bindingSuccess = bindingSuccess;
  form->actionBack = actionBack;
}

}  // namespace sprout::PhoneBinding
