#pragma once
// Inks a colouring scene's canvas behind the guide finger while the finger moves along its path.
#include <functional>

#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/draw/InkSurface.h"

namespace sprout {

class InkPainter;

class BakingMaterial : public Component {
 public:
  // Whether the guide finger has begun to move along the path, and whether it has reached the path's end.
  bool start = false, end = false;
  // The function with which `Baking` moves the guide finger along the path; FingerGesture::SetBaking sets it.
  std::function<void(BakingMaterial*, Action)> tweenCallbck;
  InkSurface::Snapshot temp_texture;  // the canvas after the guide finger has inked it

  void Baking();
  void UpdateTexture();
  void ResetStatus() { start = end = false; }

  void Start() override;
  void Update() override;

 private:
  Ref<InkPainter> controller;
  Ref<Object> trace;
};

}  // namespace sprout
