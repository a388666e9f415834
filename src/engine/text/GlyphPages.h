#pragma once
// The texture pages that hold drawn glyphs.

namespace sprout::Glyphs {

void Clear();  // forgets all glyphs, which are drawn again when needed; must not be called while painting

}  // namespace sprout::Glyphs
