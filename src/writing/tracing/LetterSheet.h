#pragma once
// Fills a scene for letter tracing with one to three letters: the pale letters, the guide lines, and for each
// stroke its path, lines, number and the objects to collect. It leaves out what the scene's template has no
// place for. The component belongs on the template's root.
#include "engine/core/Object.h"
#include "writing/tracing/LetterStrokes.h"

namespace sprout {

class LetterSheet : public Component {
 public:
  std::string letters;
  Ref<Object> paper;  // the sheet of paper; its children "letter" and "letterArmature" show the letters
  Color pale;
  Ref<Object> strokes, numbers;  // the parent objects of all strokes and of all numbers
  // whether the strokes' numbers are visible from the start; otherwise a TipsIndex shows them one by one
  bool numbersShown = false;
  // The nodes of the first stroke that the child needn't trace: from which one on, and how many. The line
  // crosses them by itself; see DrawTouchLine.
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
