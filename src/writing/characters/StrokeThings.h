#pragma once
// Components that put items and pieces along the strokes of the character that the CharacterSheet has loaded.
#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

class LineStep;

// Adds items that the child collects while colouring. The component belongs on the object of the ItemManager.
class ItemSheet : public Component {
 public:
  std::vector<Asset<Picture>> pictures;  // pictures of the items; the strokes use them in turn
  void Awake() override;
};

// Adds the pieces that fly off while the child writes, and the steps that make them. The component belongs on
// the object of the ItemReplaceManager.
class PieceSheet : public Component {
 public:
  std::vector<Asset<Picture>> pictures;  // the pieces' picture in each round
  Asset<Picture> seed, blank;            // a part's picture before it turns into a piece, and afterwards
  Ref<LineStep> lineStep;

  void Awake() override;
  void Start() override;

 private:
  std::vector<std::string> AddParts(const std::vector<Vec2>& stroke, int number) const;
  void OnStrokeWritten(int number);
};

}  // namespace sprout
