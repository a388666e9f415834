#pragma once
// A list item that grows towards the middle of its scroll area.
#include "engine/core/Object.h"

namespace sprout {

class ImageItem : public Component {
 public:
  Ref<Object> scrollRect;
  float offset = -1;         // the share of its size that it keeps far away
  float imgRectWidth = 484;  // how wide it is at scale 1
  void Start() override;
  void Update() override;

 private:
  float scrollPosY = 0, scrollHeight = 0, scrollLength = 0;
};

}  // namespace sprout
