/*
 * Tells whether an account counts as bound, and opens the page or dialog for binding. Open creates
 * a dialog and leaves the rest to Answer, which also serves dialogs that already exist.
 */
#include "navigation/PhoneBinding.h"

#include "accounts/binding/BindingPhone.h"
#include "engine/scene/Template.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/PreferenceKeys.h"

namespace sprout::PhoneBinding {

bool IsBound(const std::string& mobile) { return !mobile.empty() || UserDefaultKey::IsKdvLogin.Get() != 0; }

void OpenPartnerPage() { PackageSceneHelper::LoadSceneNew("KdvBindScene"); }

void Open(std::string_view dialogPath, Object* parent, const Action& bindingSuccess,
          const Action& actionBack) {
  Answer(*Create(dialogPath, parent), bindingSuccess, actionBack);
}

void Answer(const Object& dialog, const Action& bindingSuccess, const Action& actionBack) {
  // The dialog must contain a BindingPhone. Both actions are overwritten, so leaving out
  // actionBack clears an earlier one.
  auto* form = dialog.GetBelow<BindingPhone>(true);
  form->bindingSuccess = bindingSuccess;
  form->actionBack = actionBack;
}

}  // namespace sprout::PhoneBinding
