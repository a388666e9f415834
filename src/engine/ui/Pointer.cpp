#include "engine/ui/Pointer.h"

#include <deque>

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Drawing.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/HitTest.h"

namespace sprout {
namespace {

struct Change {
  enum { Move, Down, Up } kind;
  Vec2 point;
  bool cancelled = false;
};
struct State {
  std::deque<Change> waiting;
  Vec2 position, pressedAt;
  bool isDown = false, wentDown = false, wentUp = false, pressedUi = false;
  bool mayTap = false;
  Ref<Object> touched;  // the object under the pointer at its last event
  // The objects whose components were last informed that the pointer has entered, pressed or dragged them.
  Ref<Object> entered, pressed, dragged;
  Ref<Object> pressedPart, selected;
  bool space = false, escape = false, quits = false;
} state;
// Finds the frontmost hit shape at a pixel. Initialised at compile time, because it may be set before main.
constinit Object* (*findShape)(Vec2) = nullptr;

Vec2 PlaceFor(const Object& object, Vec2 pixel) {
  Canvas* canvas = Canvas::Of(object);
  Camera* camera = canvas ? canvas->Root()->GetCamera() : Camera::Main();
  return camera ? camera->ScreenToWorld(pixel) : pixel;
}

// Calls all enabled components of an object that receive touches. Returns true if one of the calls returns
// true.
template <class Call>
bool Tell(Object* object, Call call) {
  if (!object || !object->IsActive() || !CanvasGroup::Reacts(*object)) return false;
  bool answer = false;
  for (PointerTarget* target : object->GetAll<PointerTarget>()) {
    auto* component = dynamic_cast<Component*>(target);
    if (!component || !component->IsAlive() || !component->IsRunning()) continue;
    try {
      answer |= call(*target);
    } catch (...) {
      LogException("touch of " + object->Path());
    }
  }
  return answer;
}
void Tell(Object* object, void (PointerTarget::*call)(const PointerEvent&), const PointerEvent& event) {
  Tell(object, [&](PointerTarget& target) {
    (target.*call)(event);
    return false;
  });
}
// Offers a touch event to an object and then to its ancestors, until one accepts it.
template <class Call>
Object* Offer(Object* object, Call call) {
  while (object && !Tell(object, call)) object = object->IsAlive() ? object->Parent() : nullptr;
  return object;
}

bool Catches(Visual& visual, Vec2 world) {
  Object& object = *visual.object;
  // Skips objects that are scaled to nothing, because every point would count as inside them.
  if (!object.HasRect() || std::abs(object.World().Determinant()) < 1e-12f) return false;
  Vec2 point = object.ToLocal(world);
  Box box = object.LocalBox();
  // The greatest distance from an object's rectangle at which the object can still be touched.
  constexpr float Reach = 100;
  if (!Box{box.x - Reach, box.y - Reach, box.width + 2 * Reach, box.height + 2 * Reach}.Contains(point))
    return false;
  if (auto* surface = dynamic_cast<TouchSurface*>(&visual);
      surface && surface->CatchesTouches() && box.Contains(point))
    return true;
  for (auto& component : object.Components())
    if (auto* target = dynamic_cast<PointerTarget*>(component.get());
        target && component->IsAlive() && target->Covers(point))
      return true;
  return false;
}

bool IsWithin(const Object* object, const Object* outer) {
  while (object && object != outer) object = object->Parent();
  return object;
}

struct Hit {
  Object* object = nullptr;
  bool isUi = false;
};
Hit Find(Vec2 pixel) {
  auto order = DrawingOrder();
  Object* shape = findShape ? findShape(pixel) : nullptr;
  // True once the search from front to back has reached the objects behind the frontmost hit shape.
  bool isBehind = false;
  for (size_t i = order.size(); i-- > 0;) {
    auto [visual, camera] = order[i];
    isBehind |= shape && IsWithin(visual->object, shape);
    Vec2 world = camera ? camera->ScreenToWorld(pixel) : pixel;
    if (!Catches(*visual, world) || !IsInsideMasks(*visual->object, world) ||
        !CanvasGroup::TakesTouches(*visual->object))
      continue;
    Canvas* canvas = Canvas::Of(*visual->object);
    if (isBehind && canvas && canvas->yieldsToShapes) break;
    return {visual->object, true};
  }
  return {shape, false};
}

PointerEvent Event(Vec2 moved = {}) { return {state.position, state.pressedAt, moved, state.touched}; }

// The nearest object with a component that receives touches: the object itself, or one of its ancestors.
Object* Listener(Object* object) {
  return Offer(object, [](PointerTarget&) { return true; });
}

Hit Look() {
  Hit hit = Find(state.position);
  state.touched = hit.object;
  Object* now = Listener(hit.object);
  Object* before = state.entered;
  if (now == before) return hit;
  state.entered = now;
  Tell(before, &PointerTarget::OnPointerExit, Event());
  Tell(now, &PointerTarget::OnPointerEnter, Event());
  return hit;
}

void Press(Vec2 at) {
  state.isDown = state.wentDown = state.mayTap = true;
  state.position = state.pressedAt = at;
  Hit hit = Look();
  state.pressedUi = hit.isUi;
  state.pressedPart = hit.object;
  PointerEvent event = Event();
  state.pressed = Offer(hit.object, [&](PointerTarget& target) { return target.TakesTouch(event); });
  Pointer::Select(state.pressed);
  Tell(state.pressed, &PointerTarget::OnPointerDown, event);
}

bool HasLeftItsPlace() { return Distance(state.position, state.pressedAt) > Window::Size().y / 50; }

void BeginDrag(PointerEvent event) {
  state.dragged = Offer(state.pressedPart, [&](PointerTarget& target) { return target.TakesDrag(event); });
  if (!state.dragged) return;
  state.mayTap = false;
  Tell(state.dragged, &PointerTarget::OnBeginDrag, event);
  if (state.pressed == state.dragged) return;
  event.cancelled = true;
  Tell(std::exchange(state.pressed, nullptr), &PointerTarget::OnPointerUp, event);
}

void Move(Vec2 to) {
  Vec2 moved = to - state.position;
  if (moved == Vec2{}) return;
  state.position = to;
  Look();
  if (!state.isDown) return;
  if (!state.dragged && HasLeftItsPlace()) BeginDrag(Event(moved));
  Tell(state.dragged, &PointerTarget::OnDrag, Event(moved));
}

// True if something that has appeared since the press, such as a dialog, now covers the pressed object.
bool IsCovered(const Object& pressed) {
  const Hit hit = Find(state.position);
  if (!hit.isUi || IsWithin(hit.object, &pressed)) return false;
  return !state.pressedPart || Canvas::Of(*hit.object) != Canvas::Of(*state.pressedPart);
}

void Release(bool cancelled) {
  if (!state.isDown) return;
  state.isDown = false;
  state.wentUp = true;
  PointerEvent event = Event();
  Object* pressed = std::exchange(state.pressed, nullptr);
  // A release doesn't count as a tap if the object was hidden or covered during the press.
  bool isTap = !cancelled && state.mayTap && pressed && pressed->IsActive() &&
               (!HasLeftItsPlace() || IsWithin(state.touched, pressed)) && !IsCovered(*pressed);
  event.cancelled = !isTap;
  Tell(pressed, &PointerTarget::OnPointerUp, event);
  if (isTap && pressed->IsAlive()) Tell(pressed, &PointerTarget::OnPointerClick, event);
  Tell(std::exchange(state.dragged, nullptr), &PointerTarget::OnEndDrag, event);
  state.pressedPart = nullptr;
}

TypingTarget* Typist() {
  Object* selected = state.selected;
  auto* target = selected && selected->IsActive() ? selected->Get<TypingTarget>() : nullptr;
  auto* component = dynamic_cast<Component*>(target);
  return component && component->IsRunning() ? target : nullptr;
}

// Pauses the application while another one is in front. A new window also gets the focus, but wasn't paused.
void SetPaused(bool paused) {
  if (Time::isStopped == paused) return;
  if (paused) Pointer::Cancel();
  TellPause(paused);
  TellFocus(!paused);
}

void Handle(const WindowEvent& event) {
  switch (event.kind) {
    case WindowEvent::Quit:
      state.quits = true;
      break;
    case WindowEvent::FocusLost:
    case WindowEvent::Minimized:
      SetPaused(true);
      break;
    case WindowEvent::FocusGained:
    case WindowEvent::Restored:
      SetPaused(false);
      break;
    case WindowEvent::PointerDown:
      SetPaused(false);  // without a window manager, a touch doesn't bring back the focus
      state.waiting.push_back({Change::Down, event.point});
      break;
    // While nothing is pressed, only the pointer's last movement in a frame is kept.
    case WindowEvent::PointerMove:
      if (!state.isDown && !state.waiting.empty() && state.waiting.back().kind == Change::Move)
        state.waiting.pop_back();
      state.waiting.push_back({Change::Move, event.point});
      break;
    case WindowEvent::PointerUp:
      state.waiting.push_back({Change::Up, event.point});
      break;
    case WindowEvent::Wheel:
      Offer(Find(state.position).object, [&](PointerTarget& target) { return target.OnWheel(event.point); });
      break;
    case WindowEvent::KeyDown:
    case WindowEvent::KeyUp:
    case WindowEvent::TextTyped:
    case WindowEvent::TextComposed:
      if (TypingTarget* typist = Typist()) {
        typist->OnTyped(event);
      } else if (event.kind == WindowEvent::KeyDown && !event.repeated) {
        state.space |= event.text == "Space";
        state.escape |= event.text == "Escape";
      }
      break;
    default:
      break;
  }
}

// Processes at most one press or release in a frame and leaves later input to the next frame, so that
// components that check once a frame miss none.
void ReadEvents() {
  state.wentDown = state.wentUp = state.space = state.escape = false;
  for (WindowEvent event; Window::NextEvent(event);) Handle(event);
  bool hasTurned = false;
  while (!state.waiting.empty()) {
    // When another finger takes over from a resting one, the press of the resting one doesn't count as a tap.
    if (state.isDown && state.waiting.front().kind == Change::Down)
      state.waiting.push_front({Change::Up, state.position, true});
    Change change = state.waiting.front();
    if (change.kind != Change::Move && std::exchange(hasTurned, true)) break;
    state.waiting.pop_front();
    if (change.kind == Change::Down) Press(change.point);
    if (change.kind == Change::Move) Move(change.point);
    if (change.kind == Change::Up) {
      if (!change.cancelled) Move(change.point);
      Release(change.cancelled);
    }
  }
}

FrameWork events(Phase::Events, -1000, ReadEvents);

Vec2 finger;  // the position of the finger that tools simulate

}  // namespace

Vec2 PointerEvent::World(const Object& object) const { return PlaceFor(object, pixel); }
Vec2 PointerEvent::On(const Object& object) const { return object.ToLocal(World(object)); }

bool PointerTarget::Covers(Vec2 point) const {
  auto* component = dynamic_cast<const Component*>(this);
  return component && component->object->LocalBox().Contains(point);
}

namespace Pointer {
Vec2 Position() { return state.position; }
bool IsDown() { return state.isDown; }
bool WentDown() { return state.wentDown; }
bool WentUp() { return state.wentUp; }
Vec2 PressedAt() { return state.pressedAt; }
Vec2 World() {
  Camera* camera = Camera::Main();
  return camera ? camera->ScreenToWorld(state.position) : state.position;
}
bool IsPressed(const Object& object) { return state.isDown && IsWithin(state.pressedPart, &object); }
Object* Touched() { return Find(state.position).object; }
bool IsOverUi() { return Find(state.position).isUi; }
bool WentDownOnWorld() { return state.wentDown && !state.pressedUi; }
Object* Selected() { return state.selected; }
void Select(Object* object) {
  if (state.selected.get() == object) return;
  if (TypingTarget* before = Typist()) before->OnSelected(false);
  state.selected = object;
  if (TypingTarget* now = Typist()) now->OnSelected(true);
}
ShapeFinder SetShapeFinder(ShapeFinder find) { return std::exchange(findShape, find); }
void Cancel() {
  for (Change& change : state.waiting) change.cancelled = true;
  if (state.isDown || !state.waiting.empty()) state.waiting.push_back({Change::Up, state.position, true});
}
}  // namespace Pointer

bool Keys::WentDown(Key key) { return key == Key::Space ? state.space : state.escape; }

namespace Finger {
void Add(WindowEvent::Kind kind, float x, float y) {
  finger = {x, Window::Size().y - y};
  Window::AddEvent({kind, finger});
}
void Press(float x, float y) { Add(WindowEvent::PointerDown, x, y); }
void Move(float x, float y) { Add(WindowEvent::PointerMove, x, y); }
void Release() { Window::AddEvent({WindowEvent::PointerUp, finger}); }
void Tap(float x, float y) {
  Press(x, y);
  Release();
}
}  // namespace Finger

bool WantsToQuit() { return state.quits; }

Object* HitTest(Vec2 pixel) { return Find(pixel).object; }

}  // namespace sprout
