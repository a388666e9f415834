/*
 * Works out where a dragged card belongs: the row or line of the writing grid, and a free place
 * beside the other cards. The functions keep no state and move nothing themselves; they only
 * return a layer, a height or an x position for the caller to use.
 */
#include "pinyin/papers/widgets/Placing.h"

namespace sprout {

namespace WritingGrid {

constexpr float TopOutSideY_Sort = 1.425f, TopY_Sort = 0.94f, TopLineY_Sort = 0.479f, CenterY_Sort = 0,
                BottomLineY_Sort = -0.45f, BottomY_Sort = -0.93f, BottomOutSideY_Sort = -1.4f;
// Heights on the four-line grid, from top to bottom: its upper limit, its rows and lines in the order of
// PointLayer, and its lower limit.
constexpr std::array Heights{TopOutSideY_Sort, TopY_Sort,    TopLineY_Sort,      CenterY_Sort,
                             BottomLineY_Sort, BottomY_Sort, BottomOutSideY_Sort};

bool Contains(Vec2 point) {
  // Points exactly on the upper or lower limit still belong to the grid, but points exactly on its
  // sides do not.
  return std::abs(point.x) < OusideX && point.y <= TopOutSideY_Sort && point.y >= BottomOutSideY_Sort;
}

PointLayer NearestLayer(Vec2 point, bool isMoving) {
  if (!Contains(point)) return PointLayer::None;
  auto nearest =
      std::ranges::min_element(Heights, {}, [&](float height) { return std::abs(point.y - height); });
  // Places 0 and 6 are the outer limits, and the clamp turns them into the nearest row, 1 or 5. A
  // point at height 1.3 is nearest to 1.425, place 0. It gives layer 1 during the drag and None
  // after letting go.
  const int place = static_cast<int>(nearest - Heights.begin()), band = std::clamp(place, 1, 5);
  return isMoving || band == place ? static_cast<PointLayer>(band) : PointLayer::None;
}

// The reverse of NearestLayer. Both use the layer's number as an index, so the order of Heights
// must not change.
float HeightOf(PointLayer layer) { return Heights[static_cast<size_t>(layer)]; }

}  // namespace WritingGrid

float PushAside(Box card, std::span<const Box> others, float left, float right) {
  constexpr float Gap = 0.02f;
  const float wanted = card.Center().x, half = card.width / 2;
  // Tries the present place and the places just right and left of each other card. With a card 1
  // wide and another from -0.2 to 0.8, these are 1.32 and -0.72.
  std::vector<float> places{wanted};
  for (const Box& other : others) {
    places.push_back(other.Right() + half + Gap);
    places.push_back(other.x - half - Gap);
  }
  // The nearest place comes first, so the first free one is the answer. The present place has
  // distance 0 and wins if it is free.
  std::ranges::stable_sort(places, {}, [&](float x) { return std::abs(x - wanted); });
  for (float x : places) {
    card.x = x - half;
    const bool isFree = std::ranges::none_of(others, [&](const Box& other) { return other.Overlaps(card); });
    // The limits apply to the centre of the card, so its edges may reach beyond them.
    if (isFree && x > left && x < right) return x;
  }
  return wanted;
}

}  // namespace sprout
