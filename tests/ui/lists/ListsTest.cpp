/*
 * Runs pooled lists, page views and a book on a test screen, driven by touches, clicks and frames.
 * ListsScreen builds the scroll view they need; a test then adds the list component, starts it and
 * compares the items or pages that result. The book is steered by messages on the bus and depends
 * on a global level, a stored page count and recorded files, which its test provides.
 */
#include "books/OpenBook.h"
#include "engine/files/Preferences.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "english/lists/EnglishPages.h"
#include "tests/TestFolder.h"
#include "tests/engine/ui/Screen.h"
#include "ui/lists/PooledGrid.h"

namespace sprout {
namespace {

class ListsScreen : public ScreenTest {
 protected:
  // A scroll view with a window and a content, like those in scene files.
  Object* View(Box window, Vec2 contentSize, bool isUpright) {
    Object* view = Put("view", window);
    view->Add<Image>()->catchesTouches = true;
    Object* content = Put("Content", {0, 0, contentSize.x, contentSize.y},
                          Put("window", {0, 0, window.width, window.height}, view));
    // The pivot at the top left and a position at the window's height pin the content's upper edge
    // to that of the window, so a longer content grows downwards.
    content->SetPivot({0, 1});
    content->SetAnchoredPosition({0, window.height});
    auto* scroll = view->Add<ScrollView>();
    scroll->horizontal = !isUpright;
    scroll->vertical = isUpright;
    scroll->edges = ScrollEdges::Hard;
    return view;
  }
  void AddPages(Object* view, int count) {
    while (count-- > 0) Put("page", {}, view->Get<ScrollView>()->Content());
  }
  // Names the active children in the order of their numbers, since reuse can mix up the order of
  // the children. The names must be numbers, as std::stoi throws for others; this is why the mark
  // is switched off before the last check of the rows.
  static std::string Shown(Object* content) {
    std::string names;
    std::vector<int> numbers;
    for (Object* child : content->Children())
      if (child->IsActive()) numbers.push_back(std::stoi(child->Name()));
    std::sort(numbers.begin(), numbers.end());
    for (int number : numbers) names += std::to_string(number) + " ";
    return names;
  }
};

TEST_F(ListsScreen, AHundredRowsReuseSevenItems) {
  Object* view = View({0, 0, 200, 150}, {200, 150}, true);
  Object* content = view->Get<ScrollView>()->Content();
  Object* sample = Put("item", {0, 0, 200, 30}, content);
  sample->Add<Button>();
  Put("Text", {0, 0, 200, 30}, sample)->Add<Text>();
  auto* list = view->Add<UIVertical>();
  list->ButtonSelect = Object::Create("mark", content);
  list->ButtonSelect->MakeRect();
  // The window shows 150 / 30 = 5 rows, and the list keeps two more items, which makes 7.
  list->Init(200, 30, 1, 5);
  EXPECT_EQ(list->rowCount, 7);
  std::string chosen;
  auto fill = [](Object* item, int index) {
    item->Child("Text")->Get<Text>()->text = fmt::format("第{}行", index);
  };
  list->InitList(100, [&](std::string text, int index) { chosen = text + std::to_string(index); }, fill);
  EXPECT_EQ(Shown(content), "0 1 2 3 4 5 6 ");
  EXPECT_EQ(content->Size().y, 3020);
  EXPECT_EQ(list->GetStartIndex(60), 1) << "exactly two rows";
  Frames(1);
  // Zero is the lower end, so the seven items now stand for the last entries.
  view->Get<ScrollView>()->SetVertical(0);
  Frames(1);
  EXPECT_EQ(Shown(content), "93 94 95 96 97 98 99 ");
  list->Item(97)->Get<Button>()->Click();
  EXPECT_EQ(chosen, "第97行97") << "the entry that it stands for now";
  EXPECT_LT(Distance(list->ButtonSelect->Position(), list->Item(97)->Position()), 1e-3f);

  list->Refresh(3, fill);
  list->ButtonSelect->SetActive(false);
  EXPECT_EQ(Shown(content), "0 1 2 ");
  list->CleanButton();
  EXPECT_EQ(content->ChildCount(), 0);
}

TEST_F(ListsScreen, GridsPlaceItemsInCells) {
  Object* view = View({0, 0, 400, 150}, {400, 150}, true);
  Object* content = view->Get<ScrollView>()->Content();
  Put("item", {0, 0, 60, 60}, content);
  auto* grid = view->Add<UIVertical>();
  grid->SetOffset(10, 10);
  grid->Init(100, 80, 1, 1);  // if both directions fit equally well, the list grows in columns
  // Cells 100 wide with a gap of 10 fit three times into 400. Item 7 = 2 * 3 + 1 is therefore in
  // column 1, which begins at 1 * 110.
  EXPECT_EQ(grid->columnCount, 3);
  grid->InitListForVideo(30, 3, {}, true);
  Object* item = grid->Item(7);
  Vec2 corner = content->ToLocal(item->ToWorld({item->LocalBox().x, item->LocalBox().Top()}));
  EXPECT_LT(Distance(corner, {110, -186}), 0.01f);
  EXPECT_TRUE(grid->Item(29)) << "every entry has its own item";
}

TEST_F(ListsScreen, PagesTurnByHandAndByThemselves) {
  Object* view = View({0, 0, 100, 100}, {200, 100}, false);
  AddPages(view, 5);  // the pages are narrower than the view
  auto* pages = view->Add<EnglishPageScrollView>();
  pages->movetime = 10;
  pages->AutoTime = 1;
  std::vector<int> heard;
  pages->SetPagechangeListener([&](int page) { heard.push_back(page); });
  pages->Init();
  Press({60, 50});
  Drag({50, 50});
  Drag({40, 50});
  Release({40, 50});
  EXPECT_EQ(heard, std::vector{1}) << "a short way is enough";
  Frames(45);
  EXPECT_EQ(heard.size(), 1u) << "a drag restarts the clock";
  // Four turns of the clock lead from page 1 to page 4 and then round to 0.
  for (int i = 0; i < 4; ++i) Frames(52);
  EXPECT_EQ(heard, (std::vector{1, 2, 3, 4, 0}));
  // The listener writes to a local vector, while the pages live on until the fixture is torn down.
  pages->action = nullptr;
}

TEST_F(ListsScreen, ABookStopsAtItsFirstUnrecordedPage) {
  TestFolder folder;
  // Pages 0 and 1 have recordings and page 2 has none, so a swipe onwards from page 2 brings the
  // tip and ends on page 2 again.
  folder.Put("data/BookRecord7/p0.wav", "x");
  folder.Put("data/BookRecord7/p1.wav", "x");
  Preferences::Set("bookTotalPage", 4);
  Object* view = View({0, 0, 100, 100}, {400, 100}, false);
  view->Get<ScrollView>()->edges = ScrollEdges::Elastic;
  auto* book = view->Add<EnglishPageView>();
  OpenBook::LevelId = 7;
  AddPages(view, 4);
  std::string told;
  auto page = Bus::Listen("currentPageIndex", [&](std::string index) { told += index + " "; });
  auto tips = Bus::Listen("showTipsBg", [&](int index) { told += fmt::format("!{} ", index); });
  // Drags to the left by half the window's width, waits for the page to settle and returns what
  // was told since the text was last emptied.
  auto swipe = [&] {
    Press({80, 50});
    Drag({60, 50});
    Drag({30, 50});
    Release({30, 50});
    Frames(20);
    return std::exchange(told, {});
  };
  Bus::Send("pageViewStartInit", 1);
  Bus::Send("wordCurrentPageChange", 1);
  EXPECT_EQ(told, "") << "the start was meant for the other one";
  Bus::Send("pageViewStartInit", 0);
  Bus::Send("wordCurrentPageChange", 1);
  Bus::Send("autoWordCurrentPageChange", 2);
  EXPECT_EQ(std::exchange(told, {}), "1 ") << "pages that turn by themselves are not told";
  Bus::Send("wordCurrentPageChange", 2);
  Frames(20);
  told.clear();
  EXPECT_EQ(swipe(), "!3 2 ");
  EXPECT_EQ(book->currentPageIndex, 2);
  // With isWord at 1 the missing recording no longer holds the book back, and the swipe reaches
  // page 3.
  book->isWord = 1;
  Bus::Send("wordCurrentPageChange", 2);
  book->OnPageChanged = [](int) { ADD_FAILURE() << "a drag is told on the bus alone"; };
  swipe();
  EXPECT_EQ(book->currentPageIndex, 3);
  EXPECT_EQ(swipe(), "3 ") << "there is none behind the last one";
  // Both values are global and would otherwise reach later tests.
  OpenBook::LevelId = 0;
  Preferences::Remove("bookTotalPage");
}

}  // namespace
}  // namespace sprout
