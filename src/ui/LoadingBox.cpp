/*
 * Shows and hides the loading box, with or without the cover that blocks the screen. HideLoading
 * undoes both variants.
 */
#include "ui/LoadingBox.h"

namespace sprout {

void LoadingBehaviour::ShowLoading(std::string title) {
  textTitle->text = std::move(title);
  object->SetActive(isShowLoading = true);
}

void LoadingBehaviour::ShowBeside(std::string title, Action closed) {
  ShowLoading(std::move(title));
  cover->SetActive(false);
  this->closed = std::move(closed);
}

void LoadingBehaviour::HideLoading() {
  object->SetActive(isShowLoading = false);
  // ShowBeside switched the cover off; the next ShowLoading relies on it being on again.
  cover->SetActive(true);
  closed = {};
}

void LoadingBehaviour::OnClickCancel() {
  // Copied first, because HideLoading empties `closed`.
  const Action told = closed;
  HideLoading();
  if (told) told();
}

DESCRIBE(LoadingBehaviour, Alias(LoadingBehaviourSpell), Field(textTitle), Field(cover), Method(ShowLoading),
         Method(HideLoading), Method(OnClickCancel), Method(IsShowLoading));

}  // namespace sprout
