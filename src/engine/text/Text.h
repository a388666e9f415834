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
  Observed<std::string> text{this};  // the text to show; it may contain the tags listed in TextLayout.h
  // The font size in design pixels. If the object is placed freely in the world, 100 of them are one world
  // unit.
  Observed<float> size{this, 30};
  Observed<bool> bold{this}, tags{this, true}, wraps{this, true};
  Observed<TextAnchor> anchor{this, TextAnchor::MiddleCenter};
  Observed<float> lineSpacing{this, 1};
  Observed<TextFit> fit{this};
  // The smallest font size to which the text shrinks to fit its rectangle; 0: it doesn't shrink.
  Observed<float> smallest{this};

  Repaints<float> outline;  // the width of the outline around the characters; 0: no outline
  Repaints<Color> outlineColor = Color{1, 1, 1, 1};
  Repaints<Vec2> shadow;  // the offset of the text's shadow, which is visible only if shadowColor is
  Repaints<Color> shadowColor = Color{0, 0, 0, 0};
  Repaints<Color> linkColor = Color{0x1E / 255.f, 0x94 / 255.f, 0xBF / 255.f, 1};
  Repaints<int> visibleCharacters = -1;  // shows only so many characters from the start; −1: all

  Event<std::string> link;  // raised when a link is tapped; passes the link's target

  Text();
  void SetText(std::string to) { text = std::move(to); }
  float PreferredWidth() const;   // the width of the text if no lines are wrapped
  float PreferredHeight() const;  // the height of the text at its current width

  // The number of characters in the text. Spaces and line breaks count, tags don't.
  int CharacterCount() const;
  bool HasShape(int character) const;  // true if the character is visible: false for spaces
  void SetCharacterAlpha(int character, float alpha);
  void ResetCharacterAlpha();  // makes all characters opaque again; a new text does the same
  // The boxes around a range of characters, one for each line. `to` is the character after the last one. The
  // boxes are in the object's own coordinates.
  std::vector<Box> Boxes(int from, int to) const;
  const TextLayout& Layout() const;  // the layout of the current text

  const std::string* LinkAt(Vec2 point) const;  // the target of the link at a point; null if there is none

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
  // The scale at which the current glyphs were drawn: the number of screen pixels for each design pixel.
  float drawnScale = 0;
};

}  // namespace sprout
