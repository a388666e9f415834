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
  bool start = false, end = false;  // the finger's run has started, has ended
  // starts the finger's run: FingerGesture::SetBaking
  std::function<void(BakingMaterial*, Action)> tweenCallbck;
  InkSurface::Snapshot temp_texture;  // the canvas after the run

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
