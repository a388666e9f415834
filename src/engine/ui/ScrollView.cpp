/*
 * Moves a content object inside a viewport in response to drags, the wheel, glides and leftover
 * speed. Nearly everything is computed from two boxes in viewport coordinates, the view and the
 * content, and applied as a relative step through MoveBy. Update moves the content while no drag
 * is going on, and LateUpdate then compares the result with the last reported state to measure the
 * drag speed, adjust the bar and raise the event. Methods that place the content call Stop first,
 * so that an older glide or speed doesn't carry it away again.
 */
#include "engine/ui/ScrollView.h"

#include "engine/core/Frame.h"
#include "engine/core/Type.h"

namespace sprout {
namespace {

constexpr float Slowdown = 0.135f;  // the share of the scrolling speed that is left after a second
constexpr float SpringTime = 0.1f;
constexpr float WheelStep = 60;

// The duration of the current frame in real seconds, because lists can be scrolled while the game is paused.
float Passed() { return std::clamp(Time::RealDelta(), 0.001f, 0.1f); }

}  // namespace

Box ScrollView::Inside() const {
  Object* content = Content();
  Box box = content->LocalBox();
  Vec2 at = content->LocalPosition(), scale = content->LocalScale();
  return {at.x + box.x * scale.x, at.y + box.y * scale.y, box.width * scale.x, box.height * scale.y};
}

// Divides the distance scrolled by the hidden length: content 300 wide in a view 100 wide hides
// 200, so a left edge 50 before the view's gives 0.25. Content that fits counts as being at the
// left and at the top.
Vec2 ScrollView::Position() const {
  if (!Content()) return {0, 1};
  Box view = View(), inside = Inside();
  Vec2 hidden{inside.width - view.width, inside.height - view.height};
  return {hidden.x > 0.01f ? (view.x - inside.x) / hidden.x : 0,
          hidden.y > 0.01f ? (view.y - inside.y) / hidden.y : 1};
}

// Drops steps that are not finite, because a NaN written into the position would stay there
// through all later additions.
void ScrollView::MoveBy(Vec2 way) {
  if (way == Vec2{} || !std::isfinite(way.x + way.y) || !Content()) return;
  Vec3 at = Content()->LocalPosition();
  Content()->SetLocalPosition({at.x + way.x, at.y + way.y, at.z});
}

void ScrollView::MoveTo(Vec2 corner, float seconds) {
  Stop();
  Box inside = Inside();
  if (seconds > 0) glide = Glide{{inside.x, inside.y}, corner, seconds};
  else MoveBy(corner - Vec2{inside.x, inside.y});
}

void ScrollView::SetPosition(Vec2 to) { GlideTo(to, 0); }

// The inverse of Position. An axis on which the content fits keeps its corner, and values outside
// 0 to 1 are not limited here.
void ScrollView::GlideTo(Vec2 to, float seconds) {
  if (!Content()) return;
  Box view = View(), inside = Inside();
  Vec2 corner{inside.x, inside.y}, hidden{inside.width - view.width, inside.height - view.height};
  if (hidden.x > 0) corner.x = view.x - to.x * hidden.x;
  if (hidden.y > 0) corner.y = view.y - to.y * hidden.y;
  MoveTo(corner, seconds);
}

void ScrollView::Center(Object* item, float seconds) {
  if (!item || !Content()) return;
  Vec2 middle = Content()->ToLocal(item->ToWorld(item->LocalBox().Center()));
  Center(Box{middle.x, middle.y, 0, 0}, seconds);
}

void ScrollView::Center(Box part, float seconds) {
  if (!Content()) return;
  Vec2 middle = Viewport()->ToLocal(Content()->ToWorld(part.Center()));
  Box view = View(), inside = Inside();
  // Limits the move so that no gap opens at either end: for a view from 0 to 100 and content 300
  // long, the corner stays between -200 and 0. Shorter content isn't moved.
  auto place = [](float now, float way, float from, float length, float own) {
    return own > length ? std::clamp(now + way, from + length - own, from) : now;
  };
  MoveTo(
      {horizontal ? place(inside.x, view.Center().x - middle.x, view.x, view.width, inside.width) : inside.x,
       vertical ? place(inside.y, view.Center().y - middle.y, view.y, view.height, inside.height) : inside.y},
      seconds);
}

void ScrollView::Stop() {
  velocity = {};
  glide.reset();
}

void ScrollView::PutInside() {
  if (Content()) MoveBy(Excess());
}

void ScrollView::Awake() {
  if (!object->Get<Visual>()) object->Add<TouchArea>();
  if (Viewport() && !Viewport()->Get<Mask>()) Viewport()->Add<Mask>();
}

// The result is the step that brings the content back, so its sign is opposite to the pull. Axes
// that don't scroll give 0.
Vec2 ScrollView::Excess() const {
  if (edges == ScrollEdges::None) return {};
  Box view = View(), inside = Inside();
  // The minimum aligns short content to the low end: in a view from 0 to 100, content from -30 to
  // 50 moves by 30, not by 50. The vertical call passes negated coordinates, which makes the top
  // the low end.
  auto excess = [](float low, float high, float from, float to) {
    return low > from ? from - low : high < to ? std::min(to - high, from - low) : 0;
  };
  Vec2 out;
  if (horizontal) out.x = excess(inside.x, inside.Right(), view.x, view.Right());
  // Content that is shorter than the view is aligned to its top.
  if (vertical) out.y = -excess(-inside.Top(), -inside.y, -view.Top(), -view.y);
  return out;
}

// Only one source moves the content in a frame: a drag comes first, then a glide, then spring and
// inertia. A press stops the movement even if it never becomes a drag.
void ScrollView::Update() {
  if (!Content()) return;
  float delta = Passed();
  if (Pointer::WentDown() && Pointer::IsPressed(*object)) Stop();
  if (isDragged) return;
  if (glide) {
    glide->passed += delta;
    // Cubic easing that starts fast and ends slowly: half the time covers 0.875 of the way. The
    // place is computed from the glide's start, so no errors add up over the frames.
    float t = std::min(glide->passed / glide->seconds, 1.f), eased = 1 - (1 - t) * (1 - t) * (1 - t);
    Box inside = Inside();
    MoveBy(Lerp(glide->from, glide->to, eased) - Vec2{inside.x, inside.y});
    if (t >= 1) glide.reset();
    return;
  }
  Vec2 excess = Excess(), way;
  // Returns the step for one axis and updates its speed. Hard edges, and a rest below half a
  // pixel, are corrected in full at once, so the spring doesn't creep on forever.
  auto step = [&](float excess, float& speed) {
    if (excess != 0 && (edges == ScrollEdges::Hard || std::abs(excess) < 0.5f)) {
      speed = 0;
      return excess;
    }
    if (excess != 0) {  // moves the content back like a critically damped spring, without swinging
      // With an excess of 10, no speed and 0.05 seconds, `push` is -10 and `fade` about 0.37. That
      // leaves 20 * 0.37 = 7.4 of the excess, so the content moves by 2.6.
      float pull = 2 / SpringTime, fade = std::exp(-pull * delta), push = (speed - pull * excess) * delta;
      speed = (speed - pull * push) * fade;
      return excess - (excess - push) * fade;
    }
    // The power makes the slowdown independent of the frame rate: 1000 becomes 135 after a second,
    // however many frames that took. A speed of 5 or less ends the scrolling.
    speed = inertia && std::abs(speed) > 5 ? speed * std::pow(Slowdown, delta) : 0;
    return speed * delta;
  };
  way.x = step(excess.x, velocity.x);
  way.y = step(excess.y, velocity.y);
  MoveBy(way);
}

void ScrollView::LateUpdate() {
  if (!Content()) return;
  Box inside = Inside();
  Vec2 corner{inside.x, inside.y}, position = Position();
  // Blends the speeds of several frames, so that a single uneven one doesn't decide the speed
  // after release; a frame of 0.02 seconds has a weight of 0.4. It needs the old `lastCorner`,
  // which is overwritten below.
  if (isDragged) velocity = Lerp(velocity, (corner - lastCorner) / Passed(), std::min(Passed() * 20, 1.f));
  // The position is compared too, because a change in the size of the content or view can alter it
  // while the corner stays in place.
  if (corner == lastCorner && position == reported) return;
  lastCorner = corner;
  reported = position;
  ShowBar();
  changed.Raise(position);
}

// A view of 200 on content of 800 gives a bar a quarter as long as its track; at position 1 it
// reaches from 0.75 to 1. The clamp keeps it on the track while the content is pulled over an
// edge.
void ScrollView::ShowBar() {
  if (!bar) return;
  Box view = View(), inside = Inside();
  bool upright = vertical;
  float part =
      upright ? view.height / std::max(inside.height, 1.f) : view.width / std::max(inside.width, 1.f);
  bar->SetActive(part < 0.999f);
  if (part >= 0.999f) return;
  float at = std::clamp(upright ? Position().y : Position().x, 0.f, 1.f) * (1 - part);
  bar->SetRect({.anchorMin = upright ? Vec2{0, at} : Vec2{at, 0},
                .anchorMax = upright ? Vec2{1, at + part} : Vec2{at + part, 1},
                .pivot = bar->GetRect().pivot});
}

void ScrollView::OnDisable() {
  isDragged = false;
  Stop();
}

bool ScrollView::TakesDrag(const PointerEvent& event) {
  Vec2 way = event.pixel - event.pressedAt;
  if (!Content() || !(horizontal || vertical)) return false;
  if (horizontal && vertical) return true;
  // Ignores drags across the scrolling direction, because they may be meant for an outer scroll view.
  return horizontal == (std::abs(way.x) > std::abs(way.y));
}

// Records where finger and content start. OnDrag works from these two points instead of adding up
// single movements.
void ScrollView::OnBeginDrag(const PointerEvent& event) {
  if (!Content()) return;
  Stop();
  isDragged = true;
  dragFrom = event.On(*Viewport());
  Box inside = Inside();
  contentFrom = lastCorner = {inside.x, inside.y};
}

void ScrollView::OnDrag(const PointerEvent& event) {
  if (!isDragged || !Content()) return;
  Vec2 way = event.On(*Viewport()) - dragFrom;
  Box view = View(), inside = Inside();
  Vec2 wanted = contentFrom + Vec2{horizontal ? way.x : 0, vertical ? way.y : 0};
  // First puts the content where the finger alone would have it, which undoes the resistance of
  // the previous event. The excess is then measured from there and depends only on the whole drag.
  MoveBy(wanted - Vec2{inside.x, inside.y});
  // Beyond its edges, the content follows the finger more and more slowly.
  Vec2 excess = Excess();
  // Returns how much of the pull to take back. With a length of 400 and a pull of 400, about 142
  // remain visible and 258 are taken back; the visible part never reaches the full length.
  auto rest = [&](float excess, float length) {
    if (edges == ScrollEdges::Hard) return excess;
    float over = std::abs(excess) / std::max(length, 1.f), kept = (1 - 1 / (over * 0.55f + 1)) * length;
    return std::copysign(std::abs(excess) - kept, excess);
  };
  MoveBy({excess.x == 0 ? 0 : rest(excess.x, view.width), excess.y == 0 ? 0 : rest(excess.y, view.height)});
}

// Corrects the excess in the same call, so the wheel doesn't stretch the content over an elastic
// edge. In a view that scrolls only horizontally, the same wheel movement goes sideways.
bool ScrollView::OnWheel(Vec2 turns) {
  if (!Content() || !(horizontal || vertical)) return false;
  Stop();
  MoveBy(vertical ? Vec2{0, -turns.y * WheelStep} : Vec2{turns.y * WheelStep, 0});
  MoveBy(Excess());
  return true;
}

DESCRIBE_ENUM(ScrollEdges, Elastic, Hard, None);
DESCRIBE(ScrollView, Field(horizontal), Field(vertical), Field(edges), Field(inertia), Field(bar),
         Field(changed), Field(velocity), Method(SetPosition), Method(SetHorizontal), Method(SetVertical),
         Method(Stop));

}  // namespace sprout
