#pragma once
// Lay things on the strokes of whatever character the CharacterSheet has brought.
#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

class LineStep;

// Items to be collected while colouring. Stands beside their ItemManager.
class ItemSheet : public Component {
 public:
  std::vector<Asset<Picture>> pictures;  // the strokes take turns
  void Awake() override;
};

// Pieces that fly off while writing, and the steps that bring them. Stands beside their ItemReplaceManager.
class PieceSheet : public Component {
 public:
  std::vector<Asset<Picture>> pictures;  // one for each round
  Asset<Picture> seed, blank;            // where a piece will grow, and where one has been
  Ref<LineStep> lineStep;

  void Awake() override;
  void Start() override;

 private:
  std::vector<std::string> AddParts(const std::vector<Vec2>& stroke, int number) const;
  void OnStrokeWritten(int number);
};

}  // namespace sprout
