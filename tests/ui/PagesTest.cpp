#include "ui/Pages.h"

#include "engine/ui/Layouts.h"
#include "tests/engine/ui/Screen.h"
#include "ui/Carousel.h"
#include "ui/ScreenFitting.h"

namespace sprout {

class PagesTest : public ScreenTest {
 protected:
  // A list that is 400 wide, on the whole screen.
  ScrollView* MakeList(int items, float width) {
    Object* object = Put("list", {0, 0, 400, 200});
    auto* view = object->Add<ScrollView>();
    view->vertical = false;
    Object* window = Put("window", {0, 0, 400, 200}, object);
    Object* content = Put("content", {0, 0, 10, 200}, window);
    for (int i = 0; i < items; ++i)
      Put(std::to_string(i), {0, 0, width, 200}, content)->SetPivot({0.5f, 0.5f});
    content->Add<Row>()->fits = true;
    return view;
  }
  void Swipe(float way, int steps) {
    Press({200, 100});
    for (int i = 1; i <= steps; ++i) Drag({200 + way * i / steps, 100});
    Release({200 + way, 100});
    Frames(60);
  }
};

TEST_F(PagesTest, TurnAtMostOnePageForEachSwipe) {
  auto* pages = MakeList(4, 400)->object->Add<PageView>();
  pages->sensitivity = 5;
  std::vector<int> turned;
  pages->OnPageChanged = [&](int page) { turned.push_back(page); };
  Swipe(-190, 4);
  Swipe(-30, 4);
  Swipe(190, 4);
  pages->pageTo(4);
  pages->pageTo(3);
  EXPECT_EQ(turned, (std::vector<int>{1, 0, 3})) << "a short pull glides back";
}

TEST_F(PagesTest, CarouselRestsWithOneItemInTheMiddle) {
  ScrollView* view = MakeList(5, 100);
  auto* carousel = view->object->Add<Carousel>();
  auto middle = [&] { return carousel->CurCenterChildItem()->WorldBounds().Center().x; };
  const float center = view->object->WorldBounds().Center().x;
  EXPECT_NEAR(middle(), center, 0.01f) << "the first one, too";
  Swipe(-30, 10);
  EXPECT_EQ(carousel->CurrentIndex(), 1) << "a slow pull reaches the next one";
  EXPECT_NEAR(middle(), center, 0.01f);
  EXPECT_EQ(carousel->CurCenterChildItem()->LocalScale().x, 1);
  int arrived = 0;
  carousel->SetIndexLerp(4, [&] { arrived += 1; });
  carousel->SetIndexLerp(3, [&] { arrived += 10; });
  Frames(60);
  EXPECT_EQ(arrived, 10);
  EXPECT_NEAR(middle(), center, 0.01f);
}

TEST(ScreenFitting, KnowsShapesByTwoDecimals) {
  for (auto& [screen, key] : {std::pair<Vec2, float>{{2340, 1080}, 2.16f},
                              {{1920, 1080}, 1.77f},
                              {{2048, 1536}, 1.33f},
                              {{2160, 1080}, 2.f}})
    EXPECT_EQ(ShapeKey(screen), key);
}

}  // namespace sprout
