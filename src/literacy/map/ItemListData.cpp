#include "literacy/map/ItemListData.h"

#include <cmath>
#include <numbers>

namespace sprout::ItemListData {
namespace {

constexpr float First = -1360, Distance = 159.2f;
constexpr int Shown = 100, Ends = 10;
// how often the road on the map turns up or down between the first ten and the last ten levels
constexpr int Turns = 13;

// The road on a page of the map. It has fixed heights at the first ten and the last ten levels. Between them
// it goes up and down from `low` to `high`.
struct Way {
  float low, high;
  float begin[Ends], end[Ends];

  // Returns the height at which the road turns up or down. `index` counts the turns from 1; 0 stands for the
  // tenth level, and the number after the last turn for the tenth level from the end.
  float Turn(int index) const {
    if (index == 0) return begin[Ends - 1];
    return index > Turns ? end[0] : index % 2 ? high : low;
  }
  static int TurnsAt(int index) {
    return Ends - 1 + (index * (Shown - 2 * Ends + 1) + Turns / 2) / (Turns + 1);
  }
  float Height(int k) const {
    if (k < Ends) return begin[k];
    // Beyond the last level, the road has the same heights as at its beginning, like the road on the next
    // page.
    if (k >= Shown) return Height(k - Shown);
    if (k >= Shown - Ends) return end[k - (Shown - Ends)];
    int index = 0;
    while (TurnsAt(index + 1) <= k) ++index;
    float at = float(k - TurnsAt(index)) / (TurnsAt(index + 1) - TurnsAt(index));
    float share = (1 - std::cos(at * std::numbers::pi_v<float>)) / 2;
    return std::round(Lerp(Turn(index), Turn(index + 1), share));
  }
};

Places Lay(const Way& way) {
  Places places;
  for (int k = 0; k < static_cast<int>(places.size()); ++k)
    places[k] = {First + Distance * k, way.Height(k), 0};
  return places;
}

}  // namespace

// clang-format off
const Places vItemPosList = Lay({-19, 14, {-2, 7, 13, 12, 7, -3, -14, -14, -15, -14}, {-12, -12, -10, -5, -4, -1, 4.9f, 10, 10, 4}});
const Places vCurrencyItemPosList = Lay({-19, 14, {-13, -15, -11, -7, -4, -6, -9, -14, -15, -19}, {-12, -7, -4, -2, -4, -9, -9, -18, -18, -10}});
const Places vCurrencyItemPosList2 = Lay({-22, 10, {-19, -12, -3, 3, 9, 10, 1, -7, -14, -18}, {-6, 1, 6, 8, 0, -8, -16, -18, -18, -17}});
const Places vCurrencyItemPosList3 = Lay({-23, 10, {-18, -17, -16, -14, -9, -1, 3, 4, -1, -12}, {-12, -11, -9, -2, 4, 7, 0, -10, -15, -15}});
const Places vItemPosListPad = Lay({-16, 13, {0, 7, 13, 10, 3, -6, -15, -13, -15, -13}, {-14, -14, -14, -10, -8, -6, 2, 8, 10, 4}});
const Places vCurrencyItemPosListPad = Lay({-24, 6, {-16, -18, -16, -14, -10, -8, -10, -12, -16, -22}, {-18, -16, -14, -10, -10, -12, -16, -22, -24, -22}});
const Places vCurrencyItemPosListPad2 = Lay({-26, 6, {-22, -20, -16, -8, 0, 6, 4, -4, -12, -18}, {-18, -10, -2, 4, 4, -2, -10, -18, -18, -20}});
const Places vCurrencyItemPosListPad3 = Lay({-24, 6, {-18, -18, -18, -16, -12, -16, -16, -12, -10, -16}, {-20, -18, -14, -16, -16, -12, -10, -14, -20, -20}});
// clang-format on

const Places& OfPage(int page, bool isPad) {
  if (page == 0) return isPad ? vItemPosListPad : vItemPosList;
  static const Places* const ways[2][3] = {
      {&vCurrencyItemPosList3, &vCurrencyItemPosList, &vCurrencyItemPosList2},
      {&vCurrencyItemPosListPad3, &vCurrencyItemPosListPad, &vCurrencyItemPosListPad2}};
  return *ways[isPad][page > 11 ? 0 : page % 3];
}

}  // namespace sprout::ItemListData
