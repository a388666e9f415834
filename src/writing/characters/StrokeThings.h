#pragma once
// Components that put collectable items and flying pieces along the strokes of a character.
#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

class LineStep;

// Adds items that the child collects while colouring. The component belongs on the object of the ItemManager.
class ItemSheet : public Component {
 public:
  std::vector<Asset<Picture>> pictures;  // the items' pictures; each stroke uses the next one in turn
  void Awake() override;
};

// Adds the pieces that fly off while the child writes, and the figure's parts from which they are made. The
// component belongs on the object of the ItemReplaceManager.
class PieceSheet : public Component {
 public:
  // The pieces' pictures: one for each time that the character is written.
  std::vector<Asset<Picture>> pictures;
  // The picture of a figure's part before it turns into a piece, and its picture afterwards.
  Asset<Picture> seed, blank;
  Ref<LineStep> lineStep;

  void Awake() override;
  void Start() override;

 private:
  std::vector<std::string> AddParts(const std::vector<Vec2>& stroke, int number) const;
  void OnStrokeWritten(int number);
};

}  // namespace sprout
