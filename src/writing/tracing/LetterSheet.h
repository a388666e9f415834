#pragma once
// Fills a tracing template with one to three letters: the pale picture, the guide lines, and each stroke's
// path, lines, pickups and number. Parts for which the template has no place are left out. The component
// belongs on the template's root.
#include "engine/core/Object.h"
#include "writing/tracing/LetterStrokes.h"

namespace sprout {

class LetterSheet : public Component {
 public:
  std::string letters;
  Ref<Object> paper;  // the paper; its children "letter" and "letterArmature" show the letter's picture
  Color pale;
  Ref<Object> strokes, numbers;  // the parents of the strokes and of their numbers
  // true: the numbers are visible from the start; false: a TipsIndex shows them one by one
  bool numbersShown = false;
  // Values for m_StartSkipPoint and m_SkipSize of the first stroke's DrawTouchLine.
  int skipStart = 0, skipSize = 0;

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
