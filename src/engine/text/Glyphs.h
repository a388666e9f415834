#pragma once
// The glyph atlas: each character is drawn once for each size on the screen, and then reused.
#include <string_view>

#include "engine/draw/Picture.h"

namespace sprout {

enum class Font : uint8_t { Chinese, ChineseBold, Letters, LettersBold };

struct Glyph {
  const Picture* page = nullptr;  // the texture page with the glyph; null for invisible ones, such as a space
  Box place;                      // the glyph's rectangle in pixels, relative to the start of the baseline
  Box part;                       // the glyph's rectangle on the texture page, with coordinates from 0 to 1
};

namespace Glyphs {
// Ascent and descent of all fonts, as shares of the font size.
constexpr float Ascent = 0.94f, Descent = 0.26f;

// Chooses the font for a character. Letters and pinyin use a font for beginning readers. Characters that both
// fonts have, such as quotation marks, use the font of the text around them.
Font FontFor(char32_t c, bool bold, bool amongChinese);
// True if a glyph can be drawn: false for spaces and for characters that no font has.
bool HasShape(char32_t c);
float Advance(Font font, char32_t c);  // the width of a character as a share of the font size
// Returns the picture of a glyph. `shift` moves it to the right by quarters of a pixel, and `outline` makes
// it thicker on all sides.
const Glyph& Get(Font font, char32_t c, float pixels, int shift = 0, float outline = 0);
}  // namespace Glyphs

}  // namespace sprout
