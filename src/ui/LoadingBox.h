#pragma once
// A loading panel that covers the screen while something is fetched.
#include "engine/core/Event.h"
#include "engine/core/Object.h"
#include "engine/text/Text.h"

namespace sprout {

class LoadingBehaviour : public Component {
 public:
  void ShowLoading(std::string title);
  // Shows the panel without blocking the screen. `closed` runs when the user presses the cross, even if the
  // title has changed since.
  void ShowBeside(std::string title, Action closed);
  void HideLoading();
  void OnClickCancel();
  bool IsShowLoading() const { return isShowLoading; }

 private:
  DESCRIBED;
  Ref<Text> textTitle;
  Ref<Object> cover;
  Action closed;
  bool isShowLoading = false;
};
using LoadingBehaviourSpell = LoadingBehaviour;

}  // namespace sprout
