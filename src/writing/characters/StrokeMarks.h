#pragma once
// Marks that guide the child: where the current stroke goes, and how many strokes are done.
#include "engine/draw/Visual.h"

namespace sprout {

class StrokeGame;

// Shows the current stroke in a pale colour with dots along it. The component belongs on the object that
// shows the paper.
class StrokeHint : public Visual {
 public:
  bool showsShape = true;  // false: shows only the dots

  void Start() override;
  void LateUpdate() override;
  void Draw(Painter& painter) override;

 private:
  Ref<StrokeGame> controller;
  Repaints<Asset<Picture>> picture;
  std::vector<Vec2> way;
  int shown = 0;
};

// Shows a badge for every stroke, each a copy of the first child. The badge's "star" appears when its stroke
// is written.
class StrokeBadges : public Component {
 public:
  void Start() override;

 private:
  void Show(int written);
};

}  // namespace sprout
