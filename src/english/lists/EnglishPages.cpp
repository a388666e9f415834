#include "english/lists/EnglishPages.h"

#include "books/BookContent.h"
#include "books/read_along/Recordings.h"
#include "engine/files/Files.h"
#include "engine/files/Preferences.h"
#include "platform/OpenBook.h"
#include "platform/PreferenceKeys.h"
#include "ui/AudioHelper.h"

namespace sprout {

void EnglishPageScrollView::Init() {
  rect = object->Get<ScrollView>();
  if (!rect || !rect->Content()) return LogError("{} needs a scroll view for its pages", object->Path());
  pagecount = rect->Content()->ChildCount();
  if (pagecount == 1) LogError("只有一页 不用滚动");
  pages.clear();
  for (int i = 0; i < pagecount; ++i) {
    const float share = pagecount > 1 ? 1.f / (pagecount - 1) * i : 0;
    pages.push_back(IsUpright() ? 1 - share : share);
  }
}

void EnglishPageScrollView::scrollToPage(int page) {
  if (page < 0 || page >= pagecount) return LogWarning("页码不存在");
  ismoving = true;
  currentindex = page;
  timer = 0;
  startmovepos = Position();
  if (action) action(page);
}

void EnglishPageScrollView::Update() {
  if (!rect || pages.empty() || isDraging) return;
  if (ismoving) Move();
  if (isAutoScrol) TurnByItself();
}

void EnglishPageScrollView::Move() {
  timer += Time::Delta() * movetime;
  ismoving = timer < 1;
  const float to =
      Lerp(startmovepos, pages[std::clamp(currentindex, 0, pagecount - 1)], std::min(timer, 1.f));
  IsUpright() ? rect->SetVertical(to) : rect->SetHorizontal(to);
}

void EnglishPageScrollView::TurnByItself() {
  autotimer += Time::Delta();
  if (autotimer <= AutoTime) return;
  autotimer = 0;
  scrollToPage((currentindex + 1) % pagecount);
}

void EnglishPageScrollView::OnBeginDrag(const PointerEvent&) {
  isDraging = true;
  if (rect) startPos = rect->Position();
}

int EnglishPageScrollView::Nearest() const {
  return std::ranges::min_element(pages, {}, [this](float page) { return std::abs(page - Position()); }) -
         pages.begin();
}

void EnglishPageScrollView::OnEndDrag(const PointerEvent&) {
  isDraging = false;
  autotimer = 0;
  if (!rect || pages.empty()) return;
  constexpr int LastByHand = 19;
  const float moved = rect->Position().x - startPos.x;
  if (std::abs(moved) <= offset) return scrollToPage(Nearest());
  if (AudioSource* voice = AudioHelper::SceneVoice()) AudioHelper::PlayAudio(voice, "English/Main/drag");
  scrollToPage(moved > 0 ? std::min({currentindex + 1, LastByHand, pagecount - 1})
                         : std::max(currentindex - 1, 0));
}

void EnglishPageView::Awake() {
  start = Bus::Listen("pageViewStartInit", [this](int kind) { Begin(kind); });
}

void EnglishPageView::OnDestroy() {
  for (Subscription* listener : {&start, &byHand, &byItself}) listener->Cancel();
}

void EnglishPageView::Begin(int kind) {
  totalPage = BookTotalPageKey.Get();
  level = OpenBook::LevelId;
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

// The index is set first, so that a drag is told on the bus alone, never by OnPageChanged.
void EnglishPageView::OnEndDrag(const PointerEvent&) {
  if (Position() <= startDragHorizontal) currentPageIndex = std::max(currentPageIndex - 1, 0);
  else if (currentPageIndex + 1 != BookTotalPageKey.Get()) ++currentPageIndex;
  LogInfo("OnEndDrag--currentPageIndex{}", currentPageIndex);
  if (isWord) {
    SetPageIndex(currentPageIndex);
  } else if (const int recorded = Recordings(); recorded < currentPageIndex) {
    Bus::Send("showTipsBg", currentPageIndex);
    currentPageIndex = recorded;
    SetPageIndex(recorded);
  }
  isDrag = false;
  GlideTo(setSafetyString(posList, currentPageIndex));
}

DESCRIBE(EnglishPageScrollView, Field(movetime), Field(currentindex), Field(isAutoScrol), Field(AutoTime),
         Field(scroltype), Field(offset), Field(action), Method(Init), Method(SetPagechangeListener),
         Method(scrollToPage));
DESCRIBE(EnglishPageView, Base(PageGlide), Field(isWord), Method(pageTo));

}  // namespace sprout
