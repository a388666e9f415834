#pragma once
// The dialog that asks for the child's age, with a wheel from 1 (top) to 10 (bottom).
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/PageView.h"

namespace sprout {

// The wheel of the age dialog. When released, it snaps to the nearest age and says it. Snap positions are
// counted from the bottom, labels from the top.
class pickView : public PageView {
 public:
  pickView();

  Ref<AudioSource> audioPlayer;
  std::string ageIndex = "5";

  void SetPageIndex(int index) { SetCurrent(index); }
  void ChangeColor(int tag);

  void Awake() override;
  void Start() override;
  void Update() override;
  void OnDrag(const PointerEvent&) override;
  void OnEndDrag(const PointerEvent&) override;

 private:
  void SnapTo(int index);
  std::vector<Text*> textList;
  std::vector<Asset<Clip>> voices;
  int darkTag = -1;
};

class AgeSelectCtrl : public Component {
 public:
  Action OnClose;
  std::function<void(int age)> OnConfirm;
  Ref<AudioSource> audio;

  void OnConfirmBtn();
  void OnCloseBtn();
  void Start() override { PickCusView->audioPlayer = audio; }

 private:
  DESCRIBED;
  Ref<pickView> PickCusView;
};

}  // namespace sprout
