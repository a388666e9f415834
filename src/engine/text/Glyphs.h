#pragma once
// The glyph atlas: each character is drawn once for each size on the screen, and then reused.
#include <string_view>

#include "engine/draw/Picture.h"

namespace sprout {

enum class Font : uint8_t { Chinese, ChineseBold, Letters, LettersBold };

struct Glyph {
  const Picture* page = nullptr;  // null if the glyph is invisible, such as a space
  Box place;                      // in pixels, relative to the start of the baseline
  Box part;                       // the glyph's part of the page, from 0 to 1
};

namespace Glyphs {
// Ascent and descent of all fonts, as shares of the font size.
constexpr float Ascent = 0.94f, Descent = 0.26f;

// Chooses the font for a character. Letters and pinyin use a font for beginning readers. Characters that
// exist in both, such as quotation marks, use the font of the text around them.
Font FontFor(char32_t c, bool bold, bool amongChinese);
bool HasShape(char32_t c);             // false for spaces and for characters that no font has
float Advance(Font font, char32_t c);  // the width as a share of the font size
// Returns a drawn glyph. `shift` moves it to the right by quarters of a pixel, and `outline` makes it bolder
// all around.
const Glyph& Get(Font font, char32_t c, float pixels, int shift = 0, float outline = 0);
int PageCount();
}  // namespace Glyphs

}  // namespace sprout
