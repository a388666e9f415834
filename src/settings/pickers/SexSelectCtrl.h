#pragma once
// The dialog in which parents choose whether their child is a boy or a girl.
#include "engine/sound/AudioSource.h"

namespace sprout {

class SexSelectCtrl : public Component {
 public:
  Action OnClose;
  // Called with the chosen gender, but not if nothing was chosen.
  std::function<void(std::string sex)> OnConfirm;
  Ref<AudioSource> audio;
  std::string tempSex;  // the gender that is marked: "男" (male), "女" (female), or none if empty

  void OnSelectBtn(std::string sex);  // `sex` is "male" or "female"
  void OnConfirmBtn();
  void OnCloseBtn();
  // The scene file of the English sub-app calls OnSelectBtn and OnConfirmBtn by the following names.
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
