#pragma once
// A remote picture on a carousel's item. It is there while the item is near the middle; further away the
// image shows its placeholder, so that a long shelf of books needs little memory.
#include "engine/core/Frame.h"
#include "ui/Carousel.h"

namespace sprout {

class AutoLayoutItems : public NearMiddle {
 public:
  std::string url;
  Asset<Picture> sp;  // the placeholder
  void SetNear(bool isNear) override;
  void LoadImg() { SetNear(true); }
  void DisposedImg() { SetNear(false); }
  void OnDisable() override { SetNear(false); }

 private:
  void Ask(int tries);
  bool isload = false;
  Timer again;
};

}  // namespace sprout
