/*
 * Turns the pages of a picture book, either by messages or by the child's drag. Nothing is
 * measured until a "pageViewStartInit" message of the matching kind reaches Begin, which then also
 * listens for page turns. Both ways end in SetPageIndex, which reports the new page unless the
 * turn was automatic.
 */
#include "english/lists/EnglishPages.h"

#include "books/BookContent.h"
#include "books/OpenBook.h"
#include "books/read_along/Recordings.h"
#include "engine/files/Files.h"
#include "engine/files/Preferences.h"

namespace sprout {

void EnglishPageView::Awake() {
  start = Bus::Listen("pageViewStartInit", [this](int kind) { Begin(kind); });
}

// The listeners hold a plain pointer to this view, so they must not outlive it.
void EnglishPageView::OnDestroy() {
  for (Subscription* listener : {&start, &byHand, &byItself}) listener->Cancel();
}

void EnglishPageView::Begin(int kind) {
  totalPage = BookTotalPageKey.Get();
  level = OpenBook::LevelId;
  // The message reaches views of both kinds; only the one whose isWord equals `kind` goes on.
  if (kind != isWord) return;
  isAutoChange = false;
  auto turn = [this](bool byItself) {
    return [this, byItself](int page) {
      isAutoChange = byItself;
      pageTo(page);
    };
  };
  byHand = Bus::Listen("wordCurrentPageChange", turn(false));
  byItself = Bus::Listen("autoWordCurrentPageChange", turn(true));
  MeasurePages(ChildCount() - 1);
}

void EnglishPageView::pageTo(int index) {
  if (index < 0 || index >= std::ssize(posList)) return LogWarning("页码不存在");
  GlideTo(posList[index]);
  SetPageIndex(index);
}

void EnglishPageView::SetPageIndex(int index) {
  SetCurrent(index);
  if (!isAutoChange) Bus::Send("currentPageIndex", std::to_string(currentPageIndex));
}

int EnglishPageView::Recordings() const {
  const sprout::Recordings files(level);
  int count = 0;
  for (int page = 0; page < totalPage; ++page) count += FileExists(files.Saved(page));
  return count;
}

float EnglishPageView::setSafetyString(const std::vector<float>& list, int sub) {
  return sub >= 0 && sub < std::ssize(list) ? list[sub] : 0;
}

// Turns the page after the child has dragged it. The page's number is set before the page moves, so that
// OnPageChanged doesn't report the change, too.
void EnglishPageView::OnEndDrag(const PointerEvent&) {
  // The number stays within the book: with 5 pages, a drag forward on page 4 changes nothing, nor
  // does a drag back on page 0.
  if (Position() <= startDragHorizontal) currentPageIndex = std::max(currentPageIndex - 1, 0);
  else if (currentPageIndex + 1 != BookTotalPageKey.Get()) ++currentPageIndex;
  LogInfo("OnEndDrag--currentPageIndex{}", currentPageIndex);
  if (isWord) {
    // While recording, the child can't go past the first page without a recording. If pages 0 and
    // 1 are saved, 2 are recorded; a drag to page 3 shows the hint and returns to page 2.
    SetPageIndex(currentPageIndex);
  } else if (const int recorded = Recordings(); recorded < currentPageIndex) {
    Bus::Send("showTipsBg", currentPageIndex);
    currentPageIndex = recorded;
    SetPageIndex(recorded);
  }
  isDrag = false;
  GlideTo(setSafetyString(posList, currentPageIndex));
}

DESCRIBE(EnglishPageScrollView, Base(PageScrollView));
DESCRIBE(EnglishPageView, Base(PageView), Field(isWord));

}  // namespace sprout
