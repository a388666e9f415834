#pragma once
// Marks that guide the child: one shows where the current stroke goes, the other how many strokes are done.
#include "engine/draw/Visual.h"

namespace sprout {

class StrokeGame;

// Shows the current stroke in a pale colour with dots along it. The component belongs on the object that
// shows the paper.
class StrokeHint : public Visual {
 public:
  bool showsShape = true;  // whether the stroke's shape is shown; if not, only the dots are

  void Start() override;
  void LateUpdate() override;
  void Draw(Painter& painter) override;

 private:
  Ref<StrokeGame> controller;
  Repaints<Asset<Picture>> picture;
  std::vector<Vec2> way;
  int shown = 0;
};

// Shows a badge for every stroke. Each badge is a copy of this component's first child object, and its "star"
// appears when the child has written the stroke.
class StrokeBadges : public Component {
 public:
  void Start() override;

 private:
  void Show(int written);
};

}  // namespace sprout
