#pragma once
// The loading scene. It is shown while the next scene is loaded, if no loading screen covers the old scene.
#include "engine/core/Object.h"

namespace sprout {

class Loading : public Component {
 public:
  // Called after ten seconds, so that the child can go back if loading takes too long.
  void ShowBtnBack() { btnBack->SetActive(true); }
  void ClickBtnBack();
  void Awake() override;
  void OnEnable() override;
  void OnDestroy() override;

 private:
  DESCRIBED;
  // `screen` is the parent of the loading screen, which differs between the sub-apps.
  Ref<Object> btnBack, screen;

  void BeginLoad();
  bool hasBegun = false;
};

}  // namespace sprout
