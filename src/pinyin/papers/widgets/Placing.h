#pragma once
// Functions that find the position for a dragged card.
#include <span>
#include <vector>

#include "engine/core/Clock.h"
#include "engine/core/Geometry.h"
#include "pinyin/papers/Answer.h"

namespace sprout {

// The four-line grid of Sort and Select questions, in world coordinates.
namespace WritingGrid {

inline constexpr float OusideX = 4.25f;  // half the grid's width

bool Contains(Vec2 point);
// Returns the row or line of the grid nearest to `point`. Just outside the outer lines, a card that is
// still being dragged gets the nearest row, but one that was let go gets None.
PointLayer NearestLayer(Vec2 point, bool isMoving);
float HeightOf(PointLayer layer);

}  // namespace WritingGrid

// Returns the x nearest to the card's own, between `left` and `right`, where it overlaps no other card.
// Without such a place the card's own x is returned.
float PushAside(Box card, std::span<const Box> others, float left, float right);

template <class T>
void SwapShuffle(std::vector<T>& list) {
  for (T& item : list) std::swap(item, list[Chance::Int(0, static_cast<int>(list.size()))]);
}

}  // namespace sprout
