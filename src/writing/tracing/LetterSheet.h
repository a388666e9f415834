#pragma once
// Fills a tracing template with one to three letters: the pale picture, guide lines, and for each stroke its
// path, lines, pickups and number, as far as the template has a place for them. Stands on the template's
// root.
#include "engine/core/Object.h"
#include "writing/tracing/LetterStrokes.h"

namespace sprout {

class LetterSheet : public Component {
 public:
  std::string letters;
  Ref<Object> paper;  // its children "letter" and "letterArmature" show the picture
  Color pale;
  Ref<Object> strokes, numbers;     // where they go
  bool numbersShown = false;        // from the start; else a TipsIndex brings them
  int skipStart = 0, skipSize = 0;  // the skip stretch of the first stroke

  void Awake() override;

 private:
  void DrawLetter(const LetterStrokes& large);
  void AddStroke(const Stroke& nodes, int number, float width);
  void AddPickups(const Stroke& nodes, int number);
  void AddNumbers(const LetterStrokes& large);
  void AddSmallModel(const LetterStrokes& stored);
  void LeadHelpers(const LetterStrokes& large);
};

}  // namespace sprout
