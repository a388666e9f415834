#include "engine/ui/Pager.h"

#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/ui/Image.h"

namespace sprout {

int Pager::PageCount() const {
  ScrollView* view = View();
  if (!view || !view->Content()) return 0;
  float length = Along(view->Viewport()->Size());
  return length > 0 ? std::max(static_cast<int>(std::lround(Along(view->Content()->Size()) / length)), 1) : 1;
}

float Pager::Place(int wanted) const {
  float share = PageCount() > 1 ? float(wanted) / (PageCount() - 1) : 0;
  return IsUpright() ? 1 - share : share;  // the first page lies at the top
}
float Pager::Position() const { return View() ? Along(View()->Position()) : 0; }

void Pager::Choose(int wanted, float glide) {
  ScrollView* view = View();
  if (!view || !view->Content()) return;
  wanted = std::clamp(wanted, 0, PageCount() - 1);
  Vec2 to = view->Position();
  (IsUpright() ? to.y : to.x) = Place(wanted);
  view->GlideTo(to, glide);
  if (std::exchange(page, wanted) == wanted) return;
  ShowDots();
  changed.Raise(page);
}
void Pager::GoTo(int wanted) { Choose(wanted, seconds); }
void Pager::JumpTo(int wanted) { Choose(wanted, 0); }

void Pager::OnBeginDrag(const PointerEvent&) {
  pageAtPress = page;
  from = Position();
}

// A short flick is enough; however long it is, it turns one page.
void Pager::OnEndDrag(const PointerEvent&) {
  ScrollView* view = View();
  if (!view) return;
  float pages = (Position() - from) * (PageCount() - 1),
        speed = -Along(view->velocity) / std::max(Along(view->Viewport()->Size()), 1.f);
  if (IsUpright()) {
    pages = -pages;
    speed = -speed;
  }
  float aim = pages + speed * 0.2f;
  GoTo(pageAtPress + (aim > 0.3f ? 1 : aim < -0.3f ? -1 : 0));
}

void Pager::LateUpdate() {
  if (PageCount() != shownPages) ShowDots();
}

void Pager::ShowDots() {
  int count = PageCount();
  if (!dots || !dots->Child(0) || (shownPages == count && shownPage == page)) return;
  shownPages = count;
  shownPage = page;
  while (dots->ChildCount() < count) Clone(dots->Child(0), dots);
  for (int i = 0; i < dots->ChildCount(); ++i) {
    dots->Child(i)->SetActive(i < count && count > 1);
    if (auto* image = dots->Child(i)->Get<Image>()) image->picture = i == page ? dotOn : dotOff;
  }
}

DESCRIBE(Pager, Field(seconds), Field(dots), Field(dotOn), Field(dotOff), Field(changed), Method(GoTo),
         Method(JumpTo));

}  // namespace sprout
