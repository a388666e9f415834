#pragma once
// A text on the screen. Its size is always up to date when it is read, even in Awake.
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
// The sides of the rectangle that adapt to the size of the text.
enum class TextFit { None, Width, Height, Both };

class Text : public Visual, public Arranger, public PointerTarget {
 public:
  Told<std::string> text{this};  // may contain the tags listed in TextLayout.h
  Told<float> size{this, 30};    // the font size in design pixels; without a rectangle, hundredths of a unit
  Told<bool> bold{this}, tags{this, true}, wraps{this, true};
  Told<TextAnchor> anchor{this, TextAnchor::MiddleCenter};
  Told<float> lineSpacing{this, 1};
  Told<TextFit> fit{this};
  // The smallest font size to which the text shrinks to fit its rectangle; 0: it doesn't shrink.
  Told<float> smallest{this};

  Repaints<float> outline;  // the outline's width
  Repaints<Color> outlineColor = Color{1, 1, 1, 1};
  Repaints<Vec2> shadow;  // the shadow's offset; it is drawn if shadowColor is visible
  Repaints<Color> shadowColor = Color{0, 0, 0, 0};
  Repaints<Color> linkColor = Color{0x1E / 255.f, 0x94 / 255.f, 0xBF / 255.f, 1};
  Repaints<int> visibleCharacters = -1;  // the number of characters shown from the start; −1: all

  Event<std::string> link;  // raised with the link's target when a link is tapped

  Text();
  void SetText(std::string to) { text = std::move(to); }
  float PreferredWidth() const;   // the width on one line, except for line breaks in the text
  float PreferredHeight() const;  // the height at the current width

  // The number of visible characters. Tags don't count; spaces and line breaks do.
  int CharacterCount() const;
  bool HasShape(int character) const;  // false for spaces
  void SetCharacterAlpha(int character, float alpha);
  void ResetCharacterAlpha();  // setting a new text does the same
  // The boxes around the characters from `from` up to, but not including, `to`: one for each line, in own
  // coordinates.
  std::vector<Box> Boxes(int from, int to) const;
  const TextLayout& Layout() const;  // the current layout

  const std::string* LinkAt(Vec2 point) const;  // the target of the link at this point, or null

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
  // The scale at which the current glyphs were drawn, in screen pixels for each design pixel.
  float drawnScale = 0;
};

}  // namespace sprout
