#pragma once
// Fills a writing scene with the strokes of one character: paths, pictures, voices, areas and what has to be
// covered. Stands on the paper.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

// As the content tool writes it to "Write/" + character.
struct SheetStroke {
  std::string name, voice;
  std::vector<Vec2> nodes, area;  // in pixels from the middle of the paper
};
struct SheetData {
  std::string character;
  int size = 540;
  std::vector<SheetStroke> strokes;
};

class CharacterSheet : public Component {
 public:
  std::string character;
  int only = 0;       // above 0: this stroke alone, counted from 1
  Ref<Object> pale;   // shows the whole character, pale
  Ref<Object> under;  // shows it in ink; then the paper is a pale cover to be rubbed away
  Color ink{0.231f, 0.227f, 0.353f, 1};
  float margin = 0;  // by which a stroke's area reaches beyond its outline

  void Awake() override;

 private:
  void AddStroke(const SheetStroke& stroke, int number, int size);
};

}  // namespace sprout
