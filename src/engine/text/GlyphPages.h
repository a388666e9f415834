#pragma once
// The pages on which glyphs are kept once they have been drawn.

namespace sprout::Glyphs {

void Clear();  // not while painting; those that are needed are made again

}  // namespace sprout::Glyphs
