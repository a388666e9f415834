#pragma once
// The two layouts in which each screen exists: one for phones, and one for tablets.
#include "engine/core/Geometry.h"

namespace sprout {

enum class Layout { Phone, Pad };
// Chooses the layout for a window: the pad's if the window is narrower than 16:9, or else the phone's.
Layout LayoutFor(Vec2 windowSize);
Layout PresentLayout();

}  // namespace sprout
