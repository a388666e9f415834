#pragma once
// Inks the canvas of a colouring scene behind the guide finger, while that runs along its path.
#include <functional>

#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/draw/InkSurface.h"

namespace sprout {

class InkPainter;

class BakingMaterial : public Component {
 public:
  bool start = false, end = false;                            // of the run
  std::function<void(BakingMaterial*, Action)> tweenCallbck;  // makes the run: FingerGesture::SetBaking
  InkSurface::Snapshot temp_texture;                          // the canvas after it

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
