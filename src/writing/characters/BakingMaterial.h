#pragma once
// Inks the canvas of a colouring scene behind the animated finger that demonstrates a stroke.
#include <functional>

#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/draw/InkSurface.h"

namespace sprout {

class InkPainter;

class BakingMaterial : public Component {
 public:
  // Whether the animated finger has begun to move along the stroke, and whether it has reached the end.
  bool start = false, end = false;
  // The function with which `Baking` moves the animated finger along the stroke; set by FingerGesture.
  std::function<void(BakingMaterial*, Action)> tweenCallbck;
  InkSurface::Snapshot temp_texture;  // the canvas after the animated finger has inked it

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
