/*
 * Moves a rectangle to a common position by looking up the preset in one table. The numeric value
 * of either enum is the index, so the table and both enums must keep the same order. SetAnchor can
 * use the whole table, SetPivot just its first nine entries.
 */
#include "ui/pictures/RectTransformExtensions.h"

#include "engine/core/Object.h"

namespace sprout::RectTransformExtensions {
namespace {

// Corners as fractions of the parent, with y growing upwards. Equal corners pin the rectangle to a
// point; different ones stretch it along that axis.
struct Anchors {
  Vec2 min, max;
};
constexpr Anchors At(float x, float y) { return {{x, y}, {x, y}}; }
// HorStretchTop, for example, has the value 13 and finds {0, 1} to {1, 1}, the whole upper edge.
constexpr std::array<std::optional<Anchors>, 17> Presets{At(0, 1),
                                                         At(0.5f, 1),
                                                         At(1, 1),
                                                         At(0, 0.5f),
                                                         At(0.5f, 0.5f),
                                                         At(1, 0.5f),
                                                         At(0, 0),
                                                         At(0.5f, 0),
                                                         At(1, 0),
                                                         std::nullopt,
                                                         Anchors{{0, 0}, {0, 1}},
                                                         Anchors{{1, 0}, {1, 1}},
                                                         Anchors{{0.5f, 0}, {0.5f, 1}},
                                                         Anchors{{0, 1}, {1, 1}},
                                                         Anchors{{0, 0.5f}, {1, 0.5f}},
                                                         Anchors{{0, 0}, {1, 0}},
                                                         Anchors{{0, 0}, {1, 1}}};

}  // namespace

void SetAnchor(Object* rect, AnchorPresets preset, float offsetX, float offsetY) {
  // The offset is applied even if the preset has no anchors.
  rect->SetAnchoredPosition({offsetX, offsetY});
  auto index = static_cast<size_t>(preset);
  if (index < Presets.size() && Presets[index]) rect->SetAnchors(Presets[index]->min, Presets[index]->max);
}
void SetPivot(Object* rect, PivotPresets preset) {
  // The first nine entries of `Presets` have the same order as the values of PivotPresets.
  auto index = static_cast<size_t>(preset);
  // These entries are single points, so `min` alone is the pivot.
  if (index < 9) rect->SetPivot(Presets[index]->min);
}

}  // namespace sprout::RectTransformExtensions
