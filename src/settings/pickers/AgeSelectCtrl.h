#pragma once
// The dialog that asks for the child's age, on a wheel from 1 at the top to 10 at the bottom.
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/ScrollView.h"

namespace sprout {

// The wheel. It snaps to an age when it is let go, and says it. Snap positions count from the bottom, labels
// from the top.
class pickView : public Component, public PointerTarget {
 public:
  Ref<AudioSource> audioPlayer;
  std::function<void(int)> OnPageChanged;
  std::string ageIndex = "5";
  float smooting = 4;     // a glide lasts the inverse of this, in seconds
  float sensitivity = 0;  // how far a fling carries on, in parts of the drag

  static int Nearest(const std::vector<float>& positions, float target);  // of two, the first
  void pageTo(int index);
  void SetPageIndex(int index);
  void ChangeColor(int tag);

  void Awake() override;
  void Start() override;
  void Update() override;
  bool TakesTouch(const PointerEvent&) override { return false; }
  void OnBeginDrag(const PointerEvent&) override;
  void OnDrag(const PointerEvent&) override;
  void OnEndDrag(const PointerEvent&) override;

 private:
  void GlideTo(int index);
  Ref<ScrollView> rect;
  std::vector<Text*> textList;
  std::vector<Asset<Clip>> voices;
  std::vector<float> posList;
  int currentPageIndex = 4, darkTag = -1;
  bool isDrag = false, stopMove = true;
  float targethorizontal = 0, startDragHorizontal = 0, startTime = 0;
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
