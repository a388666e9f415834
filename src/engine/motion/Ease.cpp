#include "engine/motion/Ease.h"

namespace sprout {
namespace {

constexpr float Pi = std::numbers::pi_v<float>;

float OutBounce(float t) {
  constexpr float K = 7.5625f;
  if (t < 1 / 2.75f) return K * t * t;
  if (t < 2 / 2.75f) {
    t -= 1.5f / 2.75f;
    return K * t * t + 0.75f;
  }
  if (t < 2.5f / 2.75f) {
    t -= 2.25f / 2.75f;
    return K * t * t + 0.9375f;
  }
  t -= 2.625f / 2.75f;
  return K * t * t + 0.984375f;
}

// The accelerating curve of each family, such as InQuad. The Out and InOut curves are computed from it.
float In(int family, float t) {
  switch (family) {
    case 0:
      return t * t;
    case 1:
      return t * t * t;
    case 2:
      return t * t * t * t;
    case 3:
      return t * t * t * t * t;
    case 4:
      return 1 - std::cos(t * Pi / 2);
    case 5:
      return t == 0 ? 0 : t == 1 ? 1 : std::pow(2.f, 10 * (t - 1));
    case 6:
      return 1 - std::sqrt(std::max(0.f, 1 - t * t));
    case 7:
      return 1 - OutBounce(1 - t);
    case 8:
      return t * t * (2.70158f * t - 1.70158f);
    default:
      return t == 0 || t == 1 ? t : -std::pow(2.f, 10 * (t - 1)) * std::sin((t - 1 - 0.075f) * 2 * Pi / 0.3f);
  }
}

}  // namespace

float Eased(Ease ease, float t) {
  t = std::clamp(t, 0.f, 1.f);
  int number = static_cast<int>(ease);
  if (ease == Ease::Linear) return t;
  if (ease == Ease::Spring) {
    float swing = std::sin(t * Pi * (0.2f + 2.5f * t * t * t)) * std::pow(1 - t, 2.2f) + t;
    return swing * (1 + 1.2f * (1 - t));
  }
  if (ease == Ease::Punch) return t == 0 || t == 1 ? 0 : std::pow(2.f, -10 * t) * std::sin(t * 2 * Pi / 0.3f);
  // Skips Linear and Spring. All other curves come in groups of three: In, Out and InOut.
  if (number > static_cast<int>(Ease::Spring)) number -= 2;
  int family = number / 3;
  switch (number % 3) {
    case 0:
      return In(family, t);
    case 1:
      return 1 - In(family, 1 - t);
    default:
      return t < 0.5f ? In(family, 2 * t) / 2 : 1 - In(family, 2 - 2 * t) / 2;
  }
}

}  // namespace sprout
