#pragma once
// The texture pages that hold drawn glyphs.

namespace sprout::Glyphs {

void Clear();  // drops all glyphs; they are drawn again when needed. Don't call it while painting

}  // namespace sprout::Glyphs
