#include "ui/Carousel.h"

#include "engine/core/Type.h"
#include "engine/ui/Layouts.h"

namespace sprout {

constexpr float FlickTime = 0.2f;   // a released list is thought to go on for so long
constexpr float ShortStep = 0.15f;  // of an item: enough for a slow drag to reach the next one

void Carousel::Awake() {
  MakeRoomAtEnds();
  SetIndex(0);
  TellNear();
}

const std::vector<Object*>& Carousel::Items() const {
  static const std::vector<Object*> none;
  return View() && View()->Content() ? View()->Content()->Children() : none;
}

Object* Carousel::CurCenterChildItem() const {
  return current >= 0 && current < std::ssize(Items()) ? Items()[current] : nullptr;
}

// The first and the last item can stand in the middle, too.
void Carousel::MakeRoomAtEnds() {
  auto* layout = Items().empty() ? nullptr : View()->Content()->Get<Arrangement>();
  if (!layout) return;
  fitted = View()->Viewport()->Size();
  Vec2 first = (fitted - Items().front()->Size()) / 2, last = (fitted - Items().back()->Size()) / 2;
  Rim padding = layout->padding;
  if (IsUpright()) padding.top = first.y, padding.bottom = last.y;
  else padding.left = first.x, padding.right = last.x;
  layout->padding = padding;
  layout->fits = true;
}

float Carousel::FromMiddle(Object* item) const {
  Object* window = View()->Viewport();
  Vec2 way = window->ToLocal(item->ToWorld(item->LocalBox().Center())) - window->LocalBox().Center();
  return IsUpright() ? way.y : way.x;
}

int Carousel::Nearest(float shift) const {
  int best = 0;
  for (int i = 1; i < std::ssize(Items()); ++i)
    if (std::abs(FromMiddle(Items()[i]) + shift) < std::abs(FromMiddle(Items()[best]) + shift)) best = i;
  return best;
}

void Carousel::Choose(int index) {
  if (std::exchange(current, index) == index) return;
  TellNear();
  centered.Raise(index);
}

void Carousel::TellNear() const {
  for (int i = 0; i < std::ssize(Items()); ++i)
    for (NearMiddle* part : Items()[i]->GetAllBelow<NearMiddle>(true))
      part->SetNear(std::abs(i - current) <= 2);
}

void Carousel::SetIndex(int value) {
  if (Items().empty()) return;
  arriving.Cancel();
  Choose(std::clamp<int>(value, 0, Items().size() - 1));
  View()->Center(Items()[current]);
  SetCellScale();
}

void Carousel::SetIndexLerp(int value, Action method) {
  if (Items().empty()) return;
  arriving.Cancel();
  Choose(std::clamp<int>(value, 0, Items().size() - 1));
  View()->Center(Items()[current], ToCenterTime);
  if (method) arriving = After(ToCenterTime, std::move(method), this, TimeKind::Real);
}

void Carousel::Grow(float share) {
  for (int i = 0; i < std::ssize(Items()); ++i) {
    float now = Items()[i]->LocalScale().x, wanted = i == current ? centerScale : non_centerScale;
    if (now == wanted) continue;
    float next = Lerp(now, wanted, share);
    Items()[i]->SetLocalScale(std::abs(next - wanted) < 0.002f ? wanted : next);
  }
}
void Carousel::SetCellScale() { Grow(1); }

void Carousel::RunWork() {
  SetEnabled(true);
  object->SetActive(true);
}
void Carousel::StopWork() {
  SetEnabled(false);
  object->SetActive(false);
}

void Carousel::LateUpdate() {
  if (Items().empty()) return;
  if (fitted != View()->Viewport()->Size()) {
    MakeRoomAtEnds();
    SetIndex(current);
  }
  if (isHeld) Choose(Nearest(0));
  Grow(std::min(10 * Time::RealDelta(), 1.f));
}

void Carousel::OnBeginDrag(const PointerEvent&) {
  arriving.Cancel();
  isHeld = true;
  atPress = current;
}

void Carousel::OnEndDrag(const PointerEvent&) {
  isHeld = false;
  if (Items().empty()) return;
  Vec2 speed = View()->velocity;
  int aim = Nearest((IsUpright() ? speed.y : speed.x) * FlickTime);
  if (aim == atPress) {
    Vec2 size = Items()[aim]->Size();
    float way = FromMiddle(Items()[aim]) / (IsUpright() ? -size.y : size.x);
    if (std::abs(way) > ShortStep) aim += way < 0 ? 1 : -1;
  }
  SetIndexLerp(aim);
}

DESCRIBE(Carousel, Alias(AutoCenterLayout), Alias(AutoCenterByDoTween), Field(ToCenterTime),
         Field(centerScale), Field(non_centerScale), Field(centered), Method(CurrentIndex),
         Method(CurCenterChildItem), Method(SetIndex), Method(SetIndexLerp, void(int), void(int, Action)),
         Method(ResetPos), Method(SetCellScale), Method(RunWork), Method(StopWork));

}  // namespace sprout
