#pragma once
// A list item that becomes larger near the middle of its scroll view.
#include "engine/core/Object.h"

namespace sprout {

class ImageItem : public Component {
 public:
  Ref<Object> scrollRect;
  float offset = -1;         // the scale of items far from the middle
  float imgRectWidth = 484;  // the item's width at scale 1
  void Start() override;
  void Update() override;

 private:
  float scrollPosY = 0, scrollHeight = 0, scrollLength = 0;
};

}  // namespace sprout
