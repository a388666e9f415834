#pragma once
// The glyph atlas: each character is rasterised once for each size on the screen.
#include <string_view>

#include "engine/draw/Picture.h"

namespace sprout {

enum class Font : uint8_t { Chinese, ChineseBold, Letters, LettersBold };

struct Glyph {
  const Picture* page = nullptr;  // none when there is nothing to see
  Box place;                      // in pixels, from the start of the base line
  Box part;                       // of the page, from 0 to 1
};

namespace Glyphs {
// The fonts for Chinese and for letters share these measures, in parts of the size.
constexpr float Ascent = 0.94f, Descent = 0.26f;

// Letters and pinyin have a font made for learning to read. Signs that both know, such as quotation marks, go
// with their surroundings.
Font FontFor(char32_t c, bool bold, bool amongChinese);
bool HasShape(char32_t c);             // false for spaces and for what no font knows
float Advance(Font font, char32_t c);  // in parts of the size
// `shift` moves the shape to the right by so many quarters of a pixel; `outline` makes it wider all around.
const Glyph& Get(Font font, char32_t c, float pixels, int shift = 0, float outline = 0);
int PageCount();
}  // namespace Glyphs

}  // namespace sprout
