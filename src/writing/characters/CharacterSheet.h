#pragma once
// Fills a writing scene with the strokes of one character: their paths, pictures, voices, areas and the
// points that the pen must cover. The component belongs on the object that shows the paper.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

// One stroke of a character, as it is stored in the file "Write/" + character.
struct SheetStroke {
  std::string name, voice;
  // The stroke's centre line and outline, in pixels from the middle of the paper.
  std::vector<Vec2> nodes, area;
};
struct SheetData {
  std::string character;
  int size = 540;
  std::vector<SheetStroke> strokes;
};

class CharacterSheet : public Component {
 public:
  std::string character;
  int only = 0;       // number of the only stroke to practise, from 1; 0 uses all strokes
  Ref<Object> pale;   // shows the whole character in a pale colour
  Ref<Object> under;  // shows the character in ink below a pale layer, which the child rubs away
  Color ink{0.231f, 0.227f, 0.353f, 1};
  float margin = 0;  // how far a stroke's touch area reaches beyond its outline

  void Awake() override;

 private:
  void AddStroke(const SheetStroke& stroke, int number, int size);
};

}  // namespace sprout
