#include "ui/LoadingBox.h"

namespace sprout {

void LoadingBehaviour::ShowLoading(std::string title) {
  textTitle->text = std::move(title);
  object->SetActive(isShowLoading = true);
}

void LoadingBehaviour::HideLoading() { object->SetActive(isShowLoading = false); }

DESCRIBE(LoadingBehaviour, Alias(LoadingBehaviourSpell), Field(textTitle), Method(ShowLoading),
         Method(HideLoading), Method(OnClickCancel), Method(IsShowLoading));

}  // namespace sprout
