#pragma once
// The dialog in which parents choose the child's age, from 1 to 10 years, by turning a wheel.
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/PageView.h"

namespace sprout {

// The wheel for choosing an age. When it is let go, it stops at the nearest age and speaks it. The positions
// at which it can stop are counted from the bottom, the ages from the top.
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
