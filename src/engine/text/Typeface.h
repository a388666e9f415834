#pragma once
// Chooses the fonts of all texts. Usually letters have a font of their own; the Chinese font can replace it.
#include "engine/core/Convert.h"

namespace sprout {

enum class Typeface { Usual, Chinese };
DESCRIBE_ENUM(Typeface, Usual, Chinese);

Typeface PresentTypeface();
void SetTypeface(Typeface typeface);

}  // namespace sprout
