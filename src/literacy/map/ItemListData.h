#pragma once
// The positions of the levels on a page of the literacy map. The levels are evenly spaced from left to right,
// on a road that goes up and down.
#include <array>

#include "engine/core/Geometry.h"

namespace sprout::ItemListData {

using Places = std::array<Vec3, 120>;
extern const Places vItemPosList, vCurrencyItemPosList, vCurrencyItemPosList2, vCurrencyItemPosList3,
    vItemPosListPad, vCurrencyItemPosListPad, vCurrencyItemPosListPad2, vCurrencyItemPosListPad3;

// Returns the positions of the levels on a page. The first page has a road of its own; the other pages share
// three roads.
const Places& OfPage(int page, bool isPad);

}  // namespace sprout::ItemListData
