#include "Screen.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/PageView.h"
#include "engine/ui/PooledList.h"

namespace sprout {
namespace {

// A scroll view of 100 × 100 pixels at (50, 50). Its content has the given size and starts at its upper left
// corner.
class ScrollViewTest : public ScreenTest {
 protected:
  ScrollView* Make(Vec2 contentSize) {
    Object* made = Put("list", {50, 50, 100, 100});
    Object* window = Put("window", {0, 0, 100, 100}, made);
    content = Object::Create("content", window);
    content->SetRect({.anchorMin = {0, 1}, .anchorMax = {0, 1}, .pivot = {0, 1}, .size = contentSize});
    return made->Add<ScrollView>();
  }
  static void ExpectAt(const ScrollView* view, Vec2 position) {
    EXPECT_NEAR(view->Position().x, position.x, 1e-3f);
    EXPECT_NEAR(view->Position().y, position.y, 1e-3f);
  }
  Object* content = nullptr;
};

TEST_F(ScrollViewTest, ReturnsCorrectPositionsAtOnce) {
  ScrollView* view = Make({300, 500});
  std::vector<Vec2> heard;
  view->changed.Add([&](Vec2 at) { heard.push_back(at); });
  ExpectAt(view, {0, 1});
  view->SetPosition({1, 0});
  EXPECT_EQ(Vec2(content->AnchoredPosition()), Vec2(-200, 400));
  view->SetVertical(0.5f);
  ExpectAt(view, {1, 0.5f});
  Frames(1);
  ASSERT_EQ(heard.size(), 1u) << "once a frame";
  EXPECT_EQ(heard[0], view->Position());
  content->SetSize({300, 200});
  EXPECT_NEAR(view->Position().y, -1, 1e-3f) << "hangs beyond its edge until the next frames pull it back";
  Frames(60);
  ExpectAt(view, {1, 0});
  content->SetSize({50, 50});
  Frames(60);
  ExpectAt(view, {0, 1});
  EXPECT_EQ(Vec2(content->AnchoredPosition()), Vec2(0, 0)) << "short lists hang from the upper left";
  uint64_t before = ScreenVersion();
  Frames(10);
  EXPECT_EQ(ScreenVersion(), before);
}

TEST_F(ScrollViewTest, FollowsTheFingerAndGlidesOn) {
  ScrollView* view = Make({100, 500});
  view->horizontal = false;
  Object* item = Put("item", {0, 400, 100, 50}, content);
  int clicks = 0;
  item->Add<Button>()->click.Add([&] { ++clicks; });
  Press({100, 120});
  Drag({100, 130});
  Drag({100, 160});
  EXPECT_NEAR(content->AnchoredPosition().y, 30, 0.01f) << "as far as the finger";
  Release({100, 180});
  EXPECT_GT(view->velocity.y, 100);
  Frames(5);
  EXPECT_GT(content->AnchoredPosition().y, 70);
  EXPECT_EQ(clicks, 0) << "a drag is no tap";
  Press({100, 100});
  float held = content->AnchoredPosition().y;
  Frames(5);
  EXPECT_EQ(content->AnchoredPosition().y, held) << "a finger stops it";
  Release({100, 100});

  view->SetVertical(1);
  Press({100, 90});
  Drag({100, 80});
  Drag({100, 20});
  EXPECT_LT(content->AnchoredPosition().y, -5);
  EXPECT_GT(content->AnchoredPosition().y, -50) << "beyond its edge it follows less";
  Release({100, 20});
  Frames(60);
  ExpectAt(view, {0, 1});

  view->Center(item, 0.2f);
  Frames(15);
  EXPECT_NEAR(content->AnchoredPosition().y, 25, 0.01f);
}

TEST_F(ScrollViewTest, TurnsOnePageForEachSwipe) {
  ScrollView* view = Make({400, 100});
  view->vertical = false;
  for (float left : {0, 100, 200, 300}) Put("page", {left, 0, 100, 100}, content);
  auto* pageView = view->object->Add<PageView>();
  pageView->BindingData();
  std::vector<int> pages;
  pageView->OnPageChanged = [&](int page) { pages.push_back(page); };
  for (int way : {-90, -80, 80, -30}) {
    Press({100, 100});
    Drag({100 + way / 2.f, 100});
    Drag({100.f + way, 100});
    Release({100.f + way, 100});
    Frames(30);
  }
  EXPECT_EQ(pages, (std::vector<int>{1, 2, 1}));
  ExpectAt(view, {1 / 3.f, 1});
}

TEST_F(ScrollViewTest, ReusesTheItemsOfLongLists) {
  ScrollView* view = Make({100, 0});
  view->horizontal = false;
  Put("sample", {0, 0, 45, 20}, content)->Add<Text>();
  auto* list = view->object->Add<PooledList>();
  list->spacing = {10, 5};
  list->lines = 2;
  int bound = 0;
  list->bind = [&](Object& item, int index) {
    item.Get<Text>()->text = fmt::format("{}", index);
    ++bound;
  };
  list->SetCount(1001);
  EXPECT_EQ(content->Size().y, 501 * 25 - 5);
  ASSERT_TRUE(list->Item(0) && list->Item(7) && !list->Item(8));
  EXPECT_EQ(list->Item(3)->Get<Text>()->text, "3");
  EXPECT_EQ(list->Item(3)->LocalPosition().x - list->Item(2)->LocalPosition().x, 55);

  view->SetVertical(0);
  Frames(1);
  EXPECT_TRUE(list->Item(1000) && !list->Item(0));
  EXPECT_LE(content->ChildCount(), 12);
  int before = bound;
  view->SetVertical(0.0001f);
  Frames(1);
  EXPECT_EQ(bound, before) << "nothing new in sight";
  list->SetCount(3);
  EXPECT_TRUE(list->Item(2));
  ExpectAt(view, {0, 1});

  view->SetPosition({0, NAN});
  ExpectAt(view, {0, 1});
  list->bind = [&](Object&, int index) {
    if (index == 2 && list->Count() == 3) list->SetCount(100);
  };
  list->Refresh(2);
  Destroy(list->Item(2));
  list->Refresh(2);
  list->Refresh();
  EXPECT_TRUE(list->Item(2) && list->Item(7));
}

TEST_F(ScrollViewTest, LayoutsAdaptToTheirTexts) {
  Object* row = Put("row", {0, 0, 10, 50});
  auto* layout = row->Add<Row>();
  layout->fits = true;
  layout->spacing = 10;
  layout->padding = Rim{5, 0, 5, 0};
  Text* text = Put("text", {0, 0, 1, 1}, row)->Add<Text>();
  text->fit = TextFit::Both;
  text->size = 20;
  text->text = "两字";
  Object* end = Put("end", {0, 0, 30, 30}, row);
  EXPECT_EQ(row->Size().x, 5 + 40 + 10 + 30 + 5);
  text->text = "四个字了";
  EXPECT_EQ(end->LocalPosition().x, 5 + 80 + 10) << "right at once";
  text->object->SetActive(false);
  EXPECT_EQ(end->LocalPosition().x, 5);
  EXPECT_EQ(row->Size().x, 40);
}

}  // namespace
}  // namespace sprout
