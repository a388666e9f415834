#pragma once
// Components that put collectable pictures along the strokes of a character.
#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

class LineStep;

// Adds the collectable pictures to a colouring scene. The component belongs on the object of the ItemManager.
class ItemSheet : public Component {
 public:
  // The pictures that the child collects; each stroke uses the next one in turn.
  std::vector<Asset<Picture>> pictures;
  void Awake() override;
};

// Adds the pictures that the pen collects along the strokes, and the parts of the cartoon figure on which
// they lie. The component belongs on the object of the ItemReplaceManager.
class PieceSheet : public Component {
 public:
  // The collectable pictures: one for each time that the character is written.
  std::vector<Asset<Picture>> pictures;
  // What a part of the cartoon figure looks like before and after a collectable picture lies on it.
  Asset<Picture> seed, blank;
  Ref<LineStep> lineStep;

  void Awake() override;
  void Start() override;

 private:
  std::vector<std::string> AddParts(const std::vector<Vec2>& stroke, int number) const;
  void OnStrokeWritten(int number);
};

}  // namespace sprout
