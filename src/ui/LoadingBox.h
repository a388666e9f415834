#pragma once
// Keeps the screen covered while something is fetched.
#include "engine/core/Event.h"
#include "engine/core/Object.h"
#include "engine/text/Text.h"

namespace sprout {

class LoadingBehaviour : public Component {
 public:
  void ShowLoading(std::string title);
  // Covers nothing: what lies behind can be touched. `closed` answers the cross, also when other titles
  // follow.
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
