/*
 * Keeps one card of a row current and pulls the content to the place where this card is centred.
 * In each frame, Update lets the middle marker choose and resize cards, switches pictures on or
 * off around the current card, and then, outside a drag, springs the content towards
 * TargetOf(`m_currentIndex`). The drag handlers set `isDrag` and `isSroll`, which decide whether
 * the spring may pull and whether the marker may choose. SetIndex and SetIndexLerp set the index
 * themselves and move the content through MoveContent. Awake has to run first, because it finds
 * the content and computes `padding`, on which the targets depend.
 */
#include "ui/lists/AutoCenterLayout.h"

#include "engine/draw/Canvas.h"
#include "engine/draw/SpriteView.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layouts.h"
#include "ui/ByShape.h"
#include "ui/InfoLogger.h"
#include "ui/lists/AutoLayoutItems.h"

namespace sprout {
namespace {

constexpr float MoveDelay = 0.04f, GlideSpeed = 3000, StepSpeed = 400, LongestStay = 5;

// Calls an action in each frame. It has an object of its own, so it also works while the carousel is hidden.
class _ActionListener : public Component {
 public:
  Action action;
  void Update() override {
    // The action may dispose of this listener while it runs, so a copy keeps its captured values
    // alive until the call is over.
    if (Action call = action) call();
  }
  void Disposed() { Destroy(object); }
};

}  // namespace

void AutoCenterLayout::Awake() {
  InfoLogger::Clean();
  m_scrollRect = object->Get<ScrollView>();
  if (!m_scrollRect || !m_scrollRect->Content()) {
    LogError("ScrollRect is null");
    return SetEnabled(false);
  }
  m_content = m_scrollRect->Content();
  m_scrollRect->changed.Add([this](Vec2 position) {
    OnValueChange.Raise(position);
    // A slow change of position outside a drag is noted here. It makes `nextScrollPos` differ from
    // `lastScrollPos`, and Update then leaves out the spring once.
    if (std::abs(m_scrollRect->velocity.x) < 10 && !isDrag) nextScrollPos = position;
  });
  if (!m_content->Get<Grid>()) {
    LogError("LayoutGroup component is null");
    return SetEnabled(false);
  }
  MakeRoom();
  SetCellScale();
}

int AutoCenterLayout::FitToScreen() {
  constexpr float Wide = 16.f / 9, Tolerance = 0.0001f;
  const float aspect = MainCameraAspect();
  Canvas* canvas = Canvas::Of(*object);
  // Half of the canvas's width in design units. A design height of 1080 and an aspect of 2 give
  // 1080; with an `offsetPaddingLeft` of -150, the first card starts at 930, so a card of width
  // 300 has its middle at 1080.
  const int half = static_cast<int>((canvas ? canvas->design->y : DesignHeight) * aspect / 2);
  if (!supportPad || !canvas || !Camera::Main() || aspect > Wide + Tolerance) return offsetPaddingLeft + half;

  const Vec2 screen = Ref(Camera::Main())->PixelSize();
  canvas->match = targetScale;
  if (aspect < Wide - Tolerance) {
    LogInfo("4:3");
    object->SetHeight(screen.y + 200);
    // With the default values, a screen between the two shapes gets 110 / 1.875, cut to 58, and a
    // 4:3 screen gets the full 110.
    const int extra = static_cast<int>(padOffset / (aspect > 4.f / 3 + Tolerance ? coefficient : 1));
    return half + extra - (screen == Vec2{1024, 600} ? 20 : 0);
  }
  LogInfo("16:9");
  LogInfo("padOffset: {}", padOffset);
  // Values up to 99 move the cards to the left, larger ones to the right: 50 gives -180 / 3.125,
  // cut to -57, and 110 gives 35.
  const int extra = static_cast<int>((padOffset <= 99 ? -padOffset - 130 : padOffset) / 3.125f);
  LogInfo("{} + {}", half, extra);
  object->SetHeight(screen.y - 200);
  return half + extra;
}

void AutoCenterLayout::MakeRoom() {
  auto* grid = m_content->Get<Grid>();
  Rim rim = grid->padding;
  const float left = FitToScreen();
  // This must happen before `rim.left` is overwritten, because only the difference from the grid's
  // former padding counts as a shift.
  padding += left - rim.left;
  rim.left = rim.right = left;
  grid->padding = rim;
  grid->SetEnabled(true);
}

// The target is derived from the card before the wanted one. With an `offset` of -170, a `padding`
// of 930 and the previous card at 1080, the result is -170 - 1080 + 930 = -320, which is one cell
// of 300 plus a gap of 20. Index 0 gives 0, and an index beyond the end uses the last card as the
// previous one.
float AutoCenterLayout::TargetOf(int index) const {
  Object* before = index > 0 ? m_content->Child(std::min(index, m_content->ChildCount()) - 1) : nullptr;
  return before ? offset - before->AnchoredPosition().x + padding : 0;
}

// Moves the carousel's content. The movement doesn't count as scrolling by the child, because that would
// interrupt the animation that pulls the cards back to their places.
void AutoCenterLayout::MoveContent(float x) {
  m_content->SetAnchoredPosition({x, m_content->AnchoredPosition().y});
  lastScrollPos = nextScrollPos = m_scrollRect->Position();
}

// Two opposite corners span the box. Without a camera, the world coordinates are used as they are,
// so boxes can be compared only if both were made with the same camera.
Box AutoCenterLayout::RectTransToScreenPos(Object* rt, Camera* cam) {
  const auto corners = rt->WorldCorners();
  if (!cam) return Box::Around(corners[0], corners[2]);
  return Box::Around(cam->WorldToScreen(corners[0]), cam->WorldToScreen(corners[2]));
}

bool AutoCenterLayout::Overlaps(Object* item, Object* marker) const {
  // Inactive cards and cards without a child never touch a marker. `marker` itself isn't checked
  // here; the callers do that before.
  if (!item || !item->IsActiveItself() || !item->Child(0)) return false;
  Camera* camera = Camera::Main();
  return RectTransToScreenPos(item->Child(0), camera).Overlaps(RectTransToScreenPos(marker, camera));
}

void AutoCenterLayout::Update() {
  if (!m_content || !m_content->Get<Grid>()) return;
  // The time grows only while the content has no horizontal speed, so a long scroll doesn't use up
  // the seconds in which the marker works.
  if (m_scrollRect->velocity.x == 0 && stayTime < LongestStay) stayTime += Time::Delta();
  if (border && stayTime < LongestStay) FollowBorder();
  InternalUpdate();
  // InternalUpdate calls `OnUpdate`, which may have removed the content, so it is checked again.
  if (isDrag || !m_content) return;
  if (nextScrollPos != lastScrollPos) lastScrollPos = nextScrollPos;
  else if (direction == AutoCenterLayoutDirection::Horizontal) Spring();
  Settle();
}

void AutoCenterLayout::FollowBorder() {
  for (int i = 0; i < m_content->ChildCount(); ++i) {
    Object* item = m_content->Child(i);
    const bool isUnder = Overlaps(item, border);
    // If several cards lie under the marker, the last one in the row becomes the current card.
    if (isUnder && isSroll) m_currentIndex = i;
    const float wanted = isUnder ? centerScale : non_centerScale, now = item->LocalScale().x;
    if (now == wanted) continue;
    // A frame of 0.02 seconds closes a fifth of the gap, for example from 0.9 to 0.92 on the way
    // to 1. The limit of 1 prevents overshooting in long frames. Since the steps keep getting
    // smaller, the last 0.001 is skipped.
    float next = Lerp(now, wanted, std::min(10 * Time::Delta(), 1.f));
    if (std::abs(next - wanted) < 0.001f) next = wanted;
    item->SetLocalScale({next, next, 1});
  }
}

void AutoCenterLayout::InternalUpdate() {
  for (int i = 0; i < m_content->ChildCount(); ++i) {
    // With card 5 as the current one, cards 3 to 7 are near. LoadImg and DisposedImg are called in
    // every frame and rely on their own checks to do nothing when there is no work.
    const bool isNear = std::abs(i - m_currentIndex) <= 2;
    m_content->Child(i)->Visit(
        [isNear](Object& part) {
          auto* picture = part.Get<AutoLayoutItems>();
          if (picture) isNear ? picture->LoadImg() : picture->DisposedImg();
          // Other images, without a button or a loadable picture, keep their state.
          if (auto* image = part.Get<Image>(); image && (picture || part.Get<Button>()))
            image->SetEnabled(isNear);
          if (auto* sprite = part.Get<SpriteView>()) sprite->SetEnabled(isNear);
        },
        false);
  }
  if (Action call = OnUpdate) call();
}

void AutoCenterLayout::Spring() {
  const float target = TargetOf(m_currentIndex);
  float x = m_content->AnchoredPosition().x;
  if (x == target) return;
  // The speed builds up from frame to frame, so the pull starts gently and gets stronger. In the
  // last unit before the target it grows more slowly. `damping` is a plain factor of this growth.
  currentVelocityX += reboundSpeed * std::min(1.f, std::abs(target - x)) * damping * Time::Delta();
  x = Lerp(x, target, std::min(currentVelocityX * Time::Delta(), 1.f));
  if (std::abs(x - target) < 0.01f) {
    x = target;
    currentVelocityX = 0;
  }
  MoveContent(x);
}

void AutoCenterLayout::Settle() {
  // Half a second after a drag, the remaining speed is removed and the marker may no longer choose
  // a card. Setting `stayTime` to 2 leaves it up to three more seconds to finish resizing the
  // cards.
  if (!settleTime || (*settleTime += Time::Delta()) < 0.5f) return;
  settleTime.reset();
  m_scrollRect->Stop();
  isSroll = false;
  stayTime = 2;
}

void AutoCenterLayout::LetCardsBeTouched(bool on) {
  for (Object* item : m_content->Children())
    if (auto* image = item->Child(0) ? item->Child(0)->Get<Image>() : nullptr) image->catchesTouches = on;
}

void AutoCenterLayout::OnBeginDrag(const PointerEvent&) {
  if (!m_content) return;
  stayTime = 0;
  isDrag = isSroll = true;
  m_lastIndex = m_currentIndex;
  LetCardsBeTouched(false);
}

void AutoCenterLayout::OnEndDrag(const PointerEvent&) {
  if (!m_content) return;
  LetCardsBeTouched(true);
  // Without both side markers, `isSroll` stays true and the middle marker goes on choosing until
  // Settle ends this.
  if (leftborder && rightborder) {
    isSroll = m_currentIndex != m_lastIndex || m_scrollRect->velocity.x >= StepSpeed;
    if (!isSroll) StepByOne();
  }
  isDrag = false;
  stayTime = 0;
  settleTime = 0;
}

// Only the index changes here; Spring then moves the content. Both tests look at the card that was
// current at the start, so if it touches both markers and an active card follows, the two steps
// cancel each other out.
void AutoCenterLayout::StepByOne() {
  Object* item = m_content->Child(m_currentIndex);
  Object* next = m_content->Child(m_currentIndex + 1);
  if (next && next->IsActiveItself() && Overlaps(item, leftborder)) ++m_currentIndex;
  if (m_currentIndex > 0 && Overlaps(item, rightborder)) --m_currentIndex;
  m_lastIndex = m_currentIndex;
}

void AutoCenterLayout::SetIndex(int value) { StartTask(Jump(value)); }
Task AutoCenterLayout::Jump(int value) {
  co_await Seconds{MoveDelay};
  // The target is computed after the delay because it reads the place of the previous card, which
  // the grid may not have set earlier.
  MoveContent(TargetOf(value));
  m_currentIndex = value;
  SetCellScale();
}

void AutoCenterLayout::SetIndexLerp(int value, Action method) { StartTask(Glide(value, std::move(method))); }
Task AutoCenterLayout::Glide(int value, Action method) {
  co_await Seconds{MoveDelay};
  m_currentIndex = value;
  // A running glide is found by this name, so the name has to be the same as in the next line. Two
  // glides at once would pull the content to different targets.
  if (Object* earlier = FindObject("_ActionListener")) Destroy(earlier);
  auto* listener = Object::Create("_ActionListener")->Add<_ActionListener>();
  listener->action = [self = Ref(this), listener, target = TargetOf(value), method] {
    if (!self || !self->m_content) return listener->Disposed();
    // A frame of 0.02 seconds moves the content by at most 60 units. When the rest is no longer
    // than that, it lands exactly on the target.
    const float x = self->m_content->AnchoredPosition().x, most = GlideSpeed * Time::Delta();
    const bool arrives = std::abs(target - x) <= most;
    self->MoveContent(arrives ? target : x + std::copysign(most, target - x));
    if (!arrives) return;
    listener->Disposed();
    if (method) method();
    // `method` may have destroyed the carousel, so the reference is tested once more.
    if (self) self->SetCellScale();
  };
}

void AutoCenterLayout::SetCellScale() {
  for (int i = 0; m_content && i < m_content->ChildCount(); ++i)
    m_content->Child(i)->SetLocalScale(i == m_currentIndex ? centerScale : non_centerScale);
}

void AutoCenterLayout::RunWork() {
  SetEnabled(true);
  object->SetActive(true);
}

void AutoCenterLayout::StopWork() {
  SetEnabled(false);
  object->SetActive(false);
}

void AutoCenterLayout::ResetPos() {
  m_currentIndex = 0;
  // Position 0 is also what TargetOf returns for the first card, so the spring has nothing left to
  // do.
  if (m_content) MoveContent(0);
  SetCellScale();
}

DESCRIBE(AutoCenterLayout, Field(direction), Field(canvasType), Field(centerScale), Field(non_centerScale),
         Field(offset), Field(offsetPaddingLeft), Field(supportPad), Field(padOffset), Field(coefficient),
         Field(targetScale), Field(reboundSpeed), Field(damping), Field(border), Field(leftborder),
         Field(rightborder), Field(OnValueChange), Field(OnUpdate), Method(CurrentIndex), Method(SetIndex),
         Method(SetIndexLerp, void(int), void(int, Action)), Method(SetCellScale), Method(RunWork),
         Method(StopWork), Method(ResetPos));

}  // namespace sprout
