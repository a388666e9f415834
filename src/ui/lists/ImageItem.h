#pragma once
// A list item that grows as it comes near the middle of the scroll view.
#include "engine/core/Object.h"

namespace sprout {

class ImageItem : public Component {
 public:
  Ref<Object> scrollRect;
  // Determines the size of items far from the middle, as a share of the scroll view's width.
  float offset = -1;
  float imgRectWidth = 484;  // the width of the item's picture at scale 1
  void Start() override;
  void Update() override;

 private:
  float scrollPosY = 0, scrollHeight = 0, scrollLength = 0;
};

}  // namespace sprout
