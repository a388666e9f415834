#pragma once
// The scene that is shown while another one is loaded without a transition.
#include "engine/core/Object.h"

namespace sprout {

class Loading : public Component {
 public:
  void ShowBtnBack() { btnBack->SetActive(true); }  // shown when loading takes very long
  void ClickBtnBack();
  void Awake() override;
  void OnEnable() override;
  void OnDestroy() override;

 private:
  DESCRIBED;
  Ref<Object> btnBack, screen;  // `screen` contains the current sub-app's picture

  void BeginLoad();
  bool hasBegun = false;
};

}  // namespace sprout
