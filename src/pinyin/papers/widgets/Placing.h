#pragma once
// Functions that find the place for a card that the child drags.
#include <span>
#include <vector>

#include "engine/core/Clock.h"
#include "engine/core/Geometry.h"
#include "pinyin/papers/Answer.h"

namespace sprout {

// The four-line grid for pinyin on which the child places cards in Sort and Select questions. Positions are
// in world coordinates.
namespace WritingGrid {

inline constexpr float OusideX = 4.25f;  // half the width of the four-line grid

bool Contains(Vec2 point);
// Returns the row or line of the grid that is nearest to `point`. Just outside the grid, the result is the
// nearest row while the child still drags the card (`isMoving`), and None when the child has let go.
PointLayer NearestLayer(Vec2 point, bool isMoving);
float HeightOf(PointLayer layer);

}  // namespace WritingGrid

// Returns the nearest x position between `left` and `right` where the card overlaps no other card. If there
// is no room, the card's present x is returned.
float PushAside(Box card, std::span<const Box> others, float left, float right);

template <class T>
void SwapShuffle(std::vector<T>& list) {
  for (T& item : list) std::swap(item, list[Chance::Int(0, static_cast<int>(list.size()))]);
}

}  // namespace sprout
