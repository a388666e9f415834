/*
 * Checks the two plain functions behind paged scrolling: PagePositions spreads the pages over the
 * scroll range from 0 to 1, and ChoosePage picks the page on which a released drag comes to rest.
 */
#include "ui/lists/PageScrollView.h"

#include <gtest/gtest.h>

namespace sprout {

TEST(HomePages, AreSpacedEvenlyFromTheLeftOrFromTheTop) {
  using enum PageScrollView::ScrolType;
  auto sideways = PagePositions(4, HorizontalType), upright = PagePositions(3, VerticalType);
  EXPECT_FLOAT_EQ(sideways[1], 1 / 3.f);
  EXPECT_FLOAT_EQ(sideways[3], 1);
  EXPECT_EQ(upright, (std::vector<float>{1, 0.5f, 0}));
  EXPECT_EQ(PagePositions(1, HorizontalType), std::vector<float>{0});
  EXPECT_TRUE(PagePositions(0, HorizontalType).empty());
}

TEST(HomePages, TurnAfterASwipeAndReturnAfterASmallDrag) {
  auto pages = PagePositions(4, PageScrollView::ScrolType::HorizontalType);
  // The limit of 0.03 must be exceeded: 0.031 turns the page, while 0.03 leads to the nearest one,
  // which for 0.697 is page 2 at 0.667. Beyond either end there is no neighbour, so such a drag is
  // no swipe.
  const struct {
    int from;
    float dragged, position;
    int to;
    bool swiped;
  } cases[] = {
      {2, 0.031f, 0.7f, 3, true}, {2, 0.03f, 0.697f, 2, false}, {2, -0.1f, 0.56f, 1, true},
      {3, 0.2f, 1.2f, 3, false},  {0, -0.2f, -0.2f, 0, false},  {0, 0.02f, 0.6f, 2, false},
      {1, 0, 0.5f, 1, false},  // exactly between two pages, the list returns to the first one
  };
  for (auto& one : cases) {
    PageChoice choice = ChoosePage(pages, one.from, one.dragged, one.position, 0.03f);
    EXPECT_EQ(choice.page, one.to) << one.from << " " << one.dragged;
    EXPECT_EQ(choice.swiped, one.swiped) << one.from << " " << one.dragged;
  }
}

}  // namespace sprout
