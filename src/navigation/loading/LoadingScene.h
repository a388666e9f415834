#pragma once
// The scene that is seen while another one is loaded, if nothing covers the change.
#include "engine/core/Object.h"

namespace sprout {

class Loading : public Component {
 public:
  void ShowBtnBack() { btnBack->SetActive(true); }  // when a load takes very long
  void ClickBtnBack();
  void Awake() override;
  void OnEnable() override;
  void OnDestroy() override;

 private:
  DESCRIBED;
  Ref<Object> btnBack, screen;  // `screen` holds the picture of the application in use

  void BeginLoad();
  bool hasBegun = false;
};

}  // namespace sprout
