#include "english/lists/EnglishPages.h"

#include "engine/files/Files.h"
#include "engine/files/Preferences.h"
#include "ui/AudioHelper.h"

namespace sprout {

void EnglishPageScrollView::Init() {
  if (!View()) return LogError("{} needs a scroll view for its pages", object->Path());
  if (PageCount() == 1) LogError("只有一页 不用滚动");
}

void EnglishPageScrollView::scrollToPage(int page) {
  Choose(page, 1 / movetime);
  if (action) action(page);
}

void EnglishPageScrollView::Update() {
  if (isDraging || !isAutoScrol || PageCount() < 2) return;
  autotimer += Time::Delta();
  if (autotimer <= AutoTime) return;
  autotimer = 0;
  scrollToPage((Page() + 1) % PageCount());
}

void EnglishPageScrollView::OnBeginDrag(const PointerEvent&) {
  isDraging = true;
  startPos = View() ? View()->Position().x : 0;
}
int EnglishPageScrollView::Nearest() const {
  int nearest = 0;
  for (int page = 1; page < PageCount(); ++page)
    if (std::abs(Place(page) - Position()) < std::abs(Place(nearest) - Position())) nearest = page;
  return nearest;
}
void EnglishPageScrollView::OnEndDrag(const PointerEvent&) {
  if (!View()) return;
  constexpr int LastByHand = 19;
  float moved = View()->Position().x - startPos;
  int next = Nearest();
  if (std::abs(moved) > offset) {
    next = moved > 0 ? std::min({Page() + 1, LastByHand, PageCount() - 1}) : std::max(Page() - 1, 0);
    if (AudioSource* voice = AudioHelper::SceneVoice()) AudioHelper::PlayAudio(voice, "English/Main/drag");
  }
  scrollToPage(next);
  isDraging = false;
  autotimer = 0;
}

void EnglishPageView::Awake() {
  seconds = 0.25f;
  start = Bus::Listen("pageViewStartInit", [this](int kind) { Begin(kind); });
}
void EnglishPageView::Begin(int kind) {
  totalPage = Preferences::GetInt("bookTotalPage");
  level = OpenBook ? OpenBook() : 0;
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
}

void EnglishPageView::pageTo(int index) {
  if (index < 0 || index > PageCount()) return LogWarning("页码不存在");
  GoTo(index);
  SetPageIndex(index);
}
void EnglishPageView::SetPageIndex(int index) {
  if (std::exchange(currentPageIndex, index) != index && OnPageChanged) OnPageChanged(index);
  if (!isAutoChange) Bus::Send("currentPageIndex", std::to_string(currentPageIndex));
}

int EnglishPageView::Recordings() const {
  std::string folder = Paths::Join(Folders::Data(), fmt::format("BookRecord{}", level));
  int count = 0;
  for (int page = 0; page < totalPage; ++page)
    count += FileExists(Paths::Join(folder, fmt::format("p{}.wav", page)));
  return count;
}

void EnglishPageView::OnBeginDrag(const PointerEvent&) { startDragHorizontal = Position(); }
void EnglishPageView::OnEndDrag(const PointerEvent&) {
  int wanted = std::max(currentPageIndex - 1, 0);
  if (Position() > startDragHorizontal) {
    wanted = currentPageIndex + 1;
    if (wanted == Preferences::GetInt("bookTotalPage")) --wanted;  // there is none behind the last one
  }
  int allowed = isWord ? wanted : std::min(wanted, Recordings());
  if (allowed < wanted) {
    Bus::Send("showTipsBg", wanted);
    currentPageIndex = allowed;  // nobody hears of a page that was not reached
  }
  if (isWord || allowed < wanted) SetPageIndex(allowed);
  currentPageIndex = allowed;
  GoTo(allowed);
}

DESCRIBE(EnglishPageScrollView, Base(Pager), Field(movetime), Field(isAutoScrol), Field(AutoTime),
         Field(offset), Field(action), Method(Init), Method(SetPagechangeListener), Method(scrollToPage));
DESCRIBE(EnglishPageView, Base(Pager), Field(isWord), Field(OnPageChanged), Method(pageTo));

}  // namespace sprout
