/*
 * Swipes across scrolling lists and checks where they come to rest: pages, a plain list that
 * centres its nearest item, and a carousel. A list is built from a view, a window and a content
 * object whose layout places the items. Swipe sends the pointer events and then runs frames until
 * the glide should be over. The last tests need no screen and check how an aspect ratio is turned
 * into a key or a choice.
 */
#include "ui/Pages.h"

#include "engine/ui/Button.h"
#include "engine/ui/Layouts.h"
#include "tests/engine/ui/Screen.h"
#include "ui/ByShape.h"
#include "ui/ScreenFitting.h"
#include "ui/lists/AutoCenterLayout.h"

namespace sprout {

class PagesTest : public ScreenTest {
 protected:
  // A list that is 400 wide and covers the screen.
  ScrollView* MakeList(int items, float width) {
    Object* object = Put("list", {0, 0, 400, 200});
    auto* view = object->Add<ScrollView>();
    view->vertical = false;
    Object* window = Put("window", {0, 0, 400, 200}, object);
    Object* content = Put("content", {0, 0, 10, 200}, window);
    // With the pivot in the middle, an item's position is its centre.
    for (int i = 0; i < items; ++i)
      Put(std::to_string(i), {0, 0, width, 200}, content)->SetPivot({0.5f, 0.5f});
    content->Add<Row>()->fits = true;
    return view;
  }
  // The more steps, the shorter each drag. The 60 frames after the release leave time for gliding.
  void Swipe(float way, int steps) {
    Press({200, 100});
    for (int i = 1; i <= steps; ++i) Drag({200 + way * i / steps, 100});
    Release({200 + way, 100});
    Frames(60);
  }
};

TEST_F(PagesTest, ASwipeTurnsAtMostOnePage) {
  auto* pages = MakeList(4, 400)->object->Add<PageView>();
  pages->sensitivity = 5;
  pages->BindingData();
  // Four pages of 400 in a window of 400 leave 1200 to scroll, so page 1 lies at 400 / 1200 = 1/3.
  EXPECT_EQ(pages->posList, (std::vector<float>{0, 1.f / 3, 2.f / 3, 1}));
  std::vector<int> turned;
  pages->OnPageChanged = [&](int page) { turned.push_back(page); };
  Swipe(-190, 4);
  Swipe(-30, 4);
  Swipe(190, 4);
  // Pages count from 0 to 3, so 4 is out of range and must not be reported. The next call reports
  // 3.
  pages->pageTo(4);
  pages->pageTo(3);
  EXPECT_EQ(turned, (std::vector<int>{1, 0, 3})) << "a short pull glides back";
}

TEST_F(PagesTest, APlainListGlidesToTheNearestItem) {
  ScrollView* view = MakeList(5, 100);
  auto* list = view->object->Add<AutoCenterByDoTween>();
  Swipe(-120, 10);
  ASSERT_TRUE(list->CurCenterChildItem());
  EXPECT_EQ(list->CurCenterChildItem()->Name(), "3");
  EXPECT_NEAR(list->CurCenterChildItem()->WorldBounds().Center().x, view->object->WorldBounds().Center().x,
              0.01f);
}

TEST_F(PagesTest, TheCarouselStepsSpringsAndShowsOnlyNearCards) {
  Object* strip = Put("strip", {0, 0, 400, 200});
  strip->SetActive(false);
  auto* view = strip->Add<ScrollView>();
  view->vertical = false;
  view->edges = ScrollEdges::None;
  Object* content = Put("content", {0, 0, 10, 200}, Put("window", {0, 0, 400, 200}, strip));
  auto* grid = content->Add<Grid>();
  grid->rows = 1;
  grid->fits = true;
  auto* carousel = strip->Add<AutoCenterLayout>();
  carousel->offset = carousel->offsetPaddingLeft = -50;
  carousel->border = Put("border", {198, 0, 4, 200}, strip);
  carousel->leftborder = Put("left", {130, 0, 10, 200}, strip);
  carousel->rightborder = Put("right", {260, 0, 10, 200}, strip);
  int updates = 0;
  carousel->OnUpdate = [&] { ++updates; };
  carousel->RunWork();
  carousel->SetIndex(2);  // chooses a card before the cards exist
  for (int i = 0; i < 6; ++i) {
    Object* card = Put("card", {0, 0, 100, 100}, content);
    card->SetPivot({0.5f, 0.5f});
    Object* face = Put("face", {0, 0, 100, 100}, card);
    face->Add<Image>();
    face->Add<Button>();
  }
  // Waits 150 frames for the springs to settle, then expects the chosen card in the middle and at
  // its full size.
  auto restsOn = [&](int index) {
    Frames(150);
    EXPECT_EQ(carousel->CurrentIndex(), index);
    EXPECT_NEAR(content->Child(index)->WorldBounds().Center().x, strip->WorldBounds().Center().x, 0.02f);
    EXPECT_EQ(content->Child(index)->LocalScale().x, 1);
  };
  restsOn(2);
  // One update for each frame of the first wait.
  EXPECT_EQ(updates, 150);
  carousel->OnUpdate = nullptr;  // the carousel exists longer than this test's counter
  // Card 4 is two places from the middle and is drawn; card 5 is three away and is not.
  EXPECT_TRUE(content->Child(4)->Child(0)->Get<Image>()->IsEnabled());
  EXPECT_FALSE(content->Child(5)->Child(0)->Get<Image>()->IsEnabled());
  Swipe(-40, 20);
  restsOn(3);
  int arrived = 0;
  carousel->SetIndexLerp(0, [&] { arrived += 1; });
  // Replaces the first glide before it arrives. Its callback is dropped, so the sum is 10 and not
  // 11.
  carousel->SetIndexLerp(5, [&] { arrived += 10; });
  restsOn(5);
  EXPECT_EQ(arrived, 10);
  // Card 5 is the last one, so pulling further must return to it.
  Swipe(-40, 20);
  restsOn(5);
  Swipe(40, 20);
  restsOn(4);
}

// Further digits are cut off: 2340 / 1080 = 2.1666 gives 2.16, and 1920 / 1080 = 1.7777 gives
// 1.77. The keys are compared exactly.
TEST(ScreenFitting, RoundsTheAspectRatioToTwoDecimals) {
  for (auto& [screen, key] : {std::pair<Vec2, float>{{2340, 1080}, 2.16f},
                              {{1920, 1080}, 1.77f},
                              {{2048, 1536}, 1.33f},
                              {{2160, 1080}, 2.f}})
    EXPECT_EQ(ShapeKey(screen), key);
}

TEST(ScreenFitting, HasAValueForPadsOneFor16To9AndOneForWiderScreens) {
  for (auto [aspect, value] : {std::pair{1.7777f, 2}, {1.779f, 2}, {2.1f, 3}, {1.5f, 1}, {1.765f, 1}})
    EXPECT_EQ((ByShape{1, 2, 3}.Of(aspect)), value) << aspect;
}

}  // namespace sprout
