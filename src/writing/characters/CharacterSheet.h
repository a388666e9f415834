#pragma once
// Fills a writing scene with the strokes of one character: their paths, pictures, voices, areas and the
// points that the pen must cover. The component belongs on the object that shows the paper.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

// One stroke of the file "Write/" + character, as the content tool writes it.
struct SheetStroke {
  std::string name, voice;
  std::vector<Vec2> nodes, area;  // points in pixels, from the middle of the paper
};
struct SheetData {
  std::string character;
  int size = 540;
  std::vector<SheetStroke> strokes;
};

class CharacterSheet : public Component {
 public:
  std::string character;
  int only = 0;       // above 0: use only the stroke of this number, counted from 1
  Ref<Object> pale;   // shows the whole character in a pale colour
  Ref<Object> under;  // shows the character in ink, under a pale cover that the child rubs away
  Color ink{0.231f, 0.227f, 0.353f, 1};
  float margin = 0;  // how far a stroke's touch area reaches beyond its outline

  void Awake() override;

 private:
  void AddStroke(const SheetStroke& stroke, int number, int size);
};

}  // namespace sprout
