#pragma once
// Where each character of a text stands: tags, fonts, lines and their ends, without anything on the screen.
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
    Vec2 anchor;        // of the text in the box: (0, 0) lower left, (1, 1) upper right
    bool wraps = true;  // and lines around the middle get about the same length
    float spacing = 1;  // of lines
    bool operator==(const Frame&) const = default;
  };
  struct Character {
    char32_t code;
    Font font;
    float size, advance;
    std::optional<Color> color;
    int link = -1;
    int line = 0;
    Vec2 at;  // the start of its base line
  };
  struct Line {
    int from = 0, to = 0;  // characters
    float width = 0, left = 0, base = 0, ascent = 0, descent = 0;
  };

  void Read(std::string_view text, const Style& style);
  void Arrange(const Frame& frame);

  std::vector<Character> characters;  // without tags, line breaks included
  std::vector<std::string> links;     // their targets
  std::vector<Line> lines;
  float naturalWidth = 0;  // without wrapping
  Vec2 size;               // of the lines

  float HeightFor(float width, float spacing) const;  // wrapped at this width
  Box LineBox(const Line& line) const {
    return {line.left, line.base - line.descent, line.width, line.ascent + line.descent};
  }
  // The places of the characters from one up to before another, one box for each line that they touch.
  std::vector<Box> Boxes(int from, int to) const;
  int CharacterAt(Vec2 point) const;  // before which the nearest gap lies; for the cursor
  Vec2 Gap(int character) const;      // the base line's point before a character, or behind the last

 private:
  struct Opened;
  void ChooseFonts();
  bool MayBreakBefore(int character) const;
  std::vector<Line> BreakLines(float width, int alsoBefore = -1) const;
  std::vector<Line> EvenLines(float width) const;
  Style base;
};

}  // namespace sprout
