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
  Ref<Object> pale;  // shows the whole character, pale

  void Awake() override;

 private:
  void AddStroke(const SheetStroke& stroke, int number, int size);
};

}  // namespace sprout
