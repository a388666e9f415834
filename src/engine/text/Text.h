#pragma once
// A text on the screen. Its measures are right the moment they are read, also in Awake.
#include "engine/core/Event.h"
#include "engine/draw/Visual.h"
#include "engine/text/TextLayout.h"
#include "engine/ui/Pointer.h"

namespace sprout {

enum class TextAnchor {
  UpperLeft,
  UpperCenter,
  UpperRight,
  MiddleLeft,
  MiddleCenter,
  MiddleRight,
  LowerLeft,
  LowerCenter,
  LowerRight,
};
// Which sides of its rectangle follow the text.
enum class TextFit { None, Width, Height, Both };

class Text : public Visual, public Arranger, public PointerTarget {
 public:
  Told<std::string> text{this};  // TextLayout.h lists the tags
  Told<float> size{this, 30};    // in design pixels, which without a rectangle are hundredths of a unit
  Told<bool> bold{this}, tags{this, true}, wraps{this, true};
  Told<TextAnchor> anchor{this, TextAnchor::MiddleCenter};
  Told<float> lineSpacing{this, 1};
  Told<TextFit> fit{this};
  Told<float> smallest{this};  // shrinks down to this size until it fits its rectangle; 0: never

  Repaints<float> outline;  // its width
  Repaints<Color> outlineColor = Color{1, 1, 1, 1};
  Repaints<Vec2> shadow;  // how far it is shifted; drawn when it has a colour
  Repaints<Color> shadowColor = Color{0, 0, 0, 0};
  Repaints<Color> linkColor = Color{0x1E / 255.f, 0x94 / 255.f, 0xBF / 255.f, 1};
  Repaints<int> visibleCharacters = -1;  // so many from the start; −1: all

  Event<std::string> link;  // a link was tapped; with its target

  Text();
  void SetText(std::string to) { text = std::move(to); }
  float PreferredWidth() const;   // in one line, unless the text has line breaks
  float PreferredHeight() const;  // at its present width

  // Characters count as they are shown, without tags, with spaces and line breaks.
  int CharacterCount() const;
  bool HasShape(int character) const;  // false for spaces
  void SetCharacterAlpha(int character, float alpha);
  void ResetCharacterAlpha();  // a new text does this as well
  // Around the characters from one up to before another, one box for each line, in own coordinates.
  std::vector<Box> Boxes(int from, int to) const;
  const TextLayout& Layout() const;  // as it stands now

  const std::string* LinkAt(Vec2 point) const;  // the target of the link there, none beside all links

  void FieldsChanged() override;
  void Arrange() override;
  Box Bounds() const override;
  void Draw(Painter& painter) override;
  bool Covers(Vec2 point) const override { return LinkAt(point); }
  bool TakesTouch(const PointerEvent& event) override { return LinkAt(event.On(*object)); }
  void OnPointerClick(const PointerEvent& event) override;

 private:
  struct Pass;
  void Paint(Painter& painter, const Pass& pass) const;
  float Unit() const { return object->HasRect() ? 1 : 1 / PixelsPerUnit; }

  mutable TextLayout layout;
  mutable TextLayout::Frame frame;
  mutable bool isRead = false, isArranged = false;
  std::vector<float> alphas;
  Matrix lastPlace;
  int64_t lastFrame = -1;
  float drawnScale = 0;  // screen pixels for a design pixel of the glyphs in use
};

}  // namespace sprout
