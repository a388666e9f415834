#pragma once
// Keeps the screen covered while something is fetched.
#include "engine/core/Object.h"
#include "engine/text/Text.h"

namespace sprout {

class LoadingBehaviour : public Component {
 public:
  void ShowLoading(std::string title);
  void HideLoading();
  void OnClickCancel() { HideLoading(); }
  bool IsShowLoading() const { return isShowLoading; }

 private:
  DESCRIBED;
  Ref<Text> textTitle;
  bool isShowLoading = false;
};
using LoadingBehaviourSpell = LoadingBehaviour;

}  // namespace sprout
