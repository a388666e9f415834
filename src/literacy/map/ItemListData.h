#pragma once
// Where the levels of a page lie: evenly from left to right, on a way that winds up and down.
#include <array>

#include "engine/core/Geometry.h"

namespace sprout::ItemListData {

using Places = std::array<Vec3, 120>;
extern const Places vItemPosList, vCurrencyItemPosList, vCurrencyItemPosList2, vCurrencyItemPosList3,
    vItemPosListPad, vCurrencyItemPosListPad, vCurrencyItemPosListPad2, vCurrencyItemPosListPad3;

// The first page has a way of its own, the others take turns.
const Places& OfPage(int page, bool isPad);

}  // namespace sprout::ItemListData
