#pragma once
// The positions of the levels on a page of the literacy map: evenly spaced from left to right, on a road
// that goes up and down.
#include <array>

#include "engine/core/Geometry.h"

namespace sprout::ItemListData {

using Places = std::array<Vec3, 120>;
extern const Places vItemPosList, vCurrencyItemPosList, vCurrencyItemPosList2, vCurrencyItemPosList3,
    vItemPosListPad, vCurrencyItemPosListPad, vCurrencyItemPosListPad2, vCurrencyItemPosListPad3;

// The first page has its own road; the other pages use three roads in turn.
const Places& OfPage(int page, bool isPad);

}  // namespace sprout::ItemListData
