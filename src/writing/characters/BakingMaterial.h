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
  // Whether the finger's run along the path has started, and whether it has ended.
  bool start = false, end = false;
  // starts the finger's run: FingerGesture::SetBaking
  std::function<void(BakingMaterial*, Action)> tweenCallbck;
  InkSurface::Snapshot temp_texture;  // the canvas as the finger's run has left it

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
