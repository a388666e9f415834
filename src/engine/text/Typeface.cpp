/*
 * Holds the one typeface that ChooseFonts asks for, and calls FieldsChanged on the texts found
 * when it changes.
 */
#include "engine/text/Typeface.h"

#include "engine/core/World.h"
#include "engine/text/Text.h"

namespace sprout {

static Typeface present = Typeface::Usual;

Typeface PresentTypeface() { return present; }

void SetTypeface(Typeface typeface) {
  if (std::exchange(present, typeface) == typeface) return;
  for (Text* text : FindAll<Text>(true)) text->FieldsChanged();
}

}  // namespace sprout
