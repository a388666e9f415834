#pragma once
// The loading box, which is shown while data is fetched from a server.
#include "engine/core/Event.h"
#include "engine/core/Object.h"
#include "engine/text/Text.h"

namespace sprout {

class LoadingBehaviour : public Component {
 public:
  void ShowLoading(std::string title);
  // Shows the loading box without blocking the rest of the screen. `closed` runs when the user closes the box
  // with its cross.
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
