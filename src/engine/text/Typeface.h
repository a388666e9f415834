#pragma once
// The typeface of all texts. Usually letters have a font of their own; the Chinese one has them, too.
#include "engine/core/Convert.h"

namespace sprout {

enum class Typeface { Usual, Chinese };
DESCRIBE_ENUM(Typeface, Usual, Chinese);

Typeface PresentTypeface();
void SetTypeface(Typeface typeface);

}  // namespace sprout
