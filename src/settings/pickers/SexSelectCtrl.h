#pragma once
// The dialog that asks whether the child is a boy or a girl.
#include "engine/sound/AudioSource.h"

namespace sprout {

class SexSelectCtrl : public Component {
 public:
  Action OnClose;
  std::function<void(std::string sex)> OnConfirm;  // gets the chosen gender; not called if nothing was chosen
  Ref<AudioSource> audio;
  std::string tempSex;  // "男" (male), "女" (female), or empty

  void OnSelectBtn(std::string sex);  // `sex` is "male" or "female"
  void OnConfirmBtn();
  void OnCloseBtn();
  // Other names for OnSelectBtn and OnConfirmBtn, which the English scene uses.
  void OnSexSelectBtn(std::string sex) { OnSelectBtn(std::move(sex)); }
  void OnBabySexConform() { OnConfirmBtn(); }
  void Start() override { ShowMarks(); }

 private:
  DESCRIBED;
  void ShowMarks();
  Ref<Object> boyImage, girlImage;
  bool speaks = false;
};

}  // namespace sprout
