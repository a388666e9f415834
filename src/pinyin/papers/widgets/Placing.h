#pragma once
// Where a card that is dragged comes to lie.
#include <span>
#include <vector>

#include "engine/core/Clock.h"
#include "engine/core/Geometry.h"
#include "pinyin/papers/Answer.h"

namespace sprout {

// The four-line grid of Sort and Select questions, in the world.
namespace WritingGrid {

inline constexpr float OusideX = 4.25f;  // half its width

bool Contains(Vec2 point);
// Near the outer lines a card that is moved goes to the band beside them; one that is let go has no band.
PointLayer NearestLayer(Vec2 point, bool isMoving);
float HeightOf(PointLayer layer);

}  // namespace WritingGrid

// The x nearest to that of `card` at which it overlaps no other, between `left` and `right`; its own when
// there is no room.
float PushAside(Box card, std::span<const Box> others, float left, float right);

template <class T>
void SwapShuffle(std::vector<T>& list) {
  for (T& item : list) std::swap(item, list[Chance::Int(0, static_cast<int>(list.size()))]);
}

}  // namespace sprout
