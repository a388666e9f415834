#pragma once
// Text layout: reads tags, chooses fonts, breaks lines and places each character. It draws nothing.
//
// Tags: <color=#rrggbb>, <size=40>, <b>, each with its closing tag, and links: <a href=page>label</a>. What
// is no tag, such as "3 < 5", is text.
#include <optional>
#include <string>
#include <vector>

#include "engine/text/Glyphs.h"

namespace sprout {

class TextLayout {
 public:
  struct Style {
    float size = 30;
    bool bold = false, tags = true;
    bool operator==(const Style&) const = default;
  };
  struct Frame {
    Box box;
    Vec2 anchor;  // how the text is aligned in the box: (0, 0) is the lower left, (1, 1) the upper right
    bool wraps = true;  // if true, wraps long lines; the lines of a centred text get about the same length
    float spacing = 1;  // the distance between lines, as a multiple of the usual one
    bool operator==(const Frame&) const = default;
  };
  struct Character {
    char32_t code;
    Font font;
    float size, advance;
    std::optional<Color> color;
    int link = -1;
    int line = 0;
    Vec2 at;  // the character's position, which is the start of its baseline
  };
  struct Line {
    int from = 0, to = 0;  // the index of the line's first character, and the index after its last one
    float width = 0, left = 0, base = 0, ascent = 0, descent = 0;
  };

  void Read(std::string_view text, const Style& style);
  void Arrange(const Frame& frame);

  std::vector<Character> characters;  // the characters of the text without its tags; line breaks are included
  std::vector<std::string> links;     // the addresses to which the links in the text lead
  std::vector<Line> lines;
  float naturalWidth = 0;  // the width of the text without wrapping
  Vec2 size;               // the width and height of all lines together

  // The height of the text if its lines are wrapped at `width`.
  float HeightFor(float width, float spacing) const;
  Box LineBox(const Line& line) const {
    return {line.left, line.base - line.descent, line.width, line.ascent + line.descent};
  }
  // The boxes around a range of characters, one for each line. `to` is the character after the last one.
  std::vector<Box> Boxes(int from, int to) const;
  // The index of the character before which a text cursor at the given point is placed.
  int CharacterAt(Vec2 point) const;
  // The point on the baseline before a character; also works for the index after the last one.
  Vec2 Gap(int character) const;

 private:
  struct Opened;
  void ChooseFonts();
  bool MayBreakBefore(int character) const;
  std::vector<Line> BreakLines(float width, int from, int to, int alsoBefore = -1) const;
  std::vector<Line> BreakLines(float width) const { return BreakLines(width, 0, int(characters.size())); }
  std::vector<Line> EvenParagraph(float width, int from, int to) const;
  std::vector<Line> EvenLines(float width) const;
  Style base;
};

}  // namespace sprout
