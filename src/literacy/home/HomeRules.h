#pragma once
// Small rules of the literacy home.

namespace sprout::HomeRules {

// Screens of 16:9 have one value, wider and narrower ones have others. Shapes are compared in hundredths.
struct ByShape {
  float usual, wide, narrow;
  float Of(float aspect) const {
    int hundredths = static_cast<int>(aspect * 100 + 0.001f);
    return hundredths == 177 ? usual : hundredths > 177 ? wide : narrow;
  }
};
inline constexpr ByShape CanvasMatch{0.5f, 0.95f, 0.42f}, FingerSize{0.85f, 0.9f, 0.75f};

}  // namespace sprout::HomeRules
