#pragma once
// The marks of the strokes beside the pen: where the present one goes, and how many are done.
#include "engine/draw/Visual.h"

namespace sprout {

class StrokeGame;

// The present stroke, pale, with dots along its way. Stands on the paper.
class StrokeHint : public Visual {
 public:
  bool showsShape = true;  // else only the dots

  void Start() override;
  void LateUpdate() override;
  void Draw(Painter& painter) override;

 private:
  Ref<StrokeGame> controller;
  Repaints<Asset<Picture>> picture;
  std::vector<Vec2> way;
  int shown = 0;
};

// Copies its first child for every stroke; the copy's "star" appears when its stroke is written.
class StrokeBadges : public Component {
 public:
  void Start() override;

 private:
  void Show(int written);
};

}  // namespace sprout
