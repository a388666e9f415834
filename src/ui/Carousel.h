#pragma once
// A list that always comes to rest with one item in the middle, which is larger than the others. It lies on a
// scroll view that moves sideways or upright, and whose content is a row or a column of items.
#include "engine/core/Frame.h"
#include "engine/ui/ScrollView.h"

namespace sprout {

// A part of an item that is only needed while the item is at most two places from the middle, such as a large
// picture.
class NearMiddle : public Component {
 public:
  virtual void SetNear(bool isNear) = 0;
};

class Carousel : public Component, public PointerTarget {
 public:
  float ToCenterTime = 0.5f;
  float centerScale = 1, non_centerScale = 0.9f;
  Event<int> centered;  // another item is the middle one

  int CurrentIndex() const { return current; }
  Object* CurCenterChildItem() const;  // none while nothing is there
  void SetIndex(int value);            // at once
  // Only the last call's end is reported.
  void SetIndexLerp(int value, Action method = {});
  void ResetPos() { SetIndex(0); }
  void SetCellScale();  // at once, instead of growing
  void RunWork();       // shows it
  void StopWork();

  void Awake() override;
  void LateUpdate() override;
  bool TakesTouch(const PointerEvent&) override { return false; }
  void OnBeginDrag(const PointerEvent&) override;
  void OnEndDrag(const PointerEvent&) override;

 private:
  ScrollView* View() const { return object->Get<ScrollView>(); }
  const std::vector<Object*>& Items() const;
  bool IsUpright() const { return !View()->horizontal; }
  void MakeRoomAtEnds();
  float FromMiddle(Object* item) const;  // along the way
  int Nearest(float shift) const;        // to the middle, or to a point beside it
  void Choose(int index);
  void TellNear() const;
  void Grow(float share);

  int current = 0, atPress = 0;
  bool isHeld = false;
  Timer arriving;
  Vec2 fitted;  // the window for which there is room at the ends
};
using AutoCenterLayout = Carousel;
using AutoCenterByDoTween = Carousel;

inline Carousel* GetLayout(Object* object) { return object->Get<Carousel>(); }

}  // namespace sprout
