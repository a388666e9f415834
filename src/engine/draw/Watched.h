#pragma once

namespace sprout::Window {

// For tools: while nobody looks, painting on the window does all its work but for filling the pixels.
void SetWatched(bool isWatched);

}  // namespace sprout::Window
