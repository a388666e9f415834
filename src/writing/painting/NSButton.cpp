/*
 * Turns touches into button presses. A new button registers PollInput with the adaptor on the main
 * camera, but ignores all input until LinkToSceneObject gives it a target. A touch on the target
 * leads to Press, which clears canTouch, plays the animation for the status and calls the
 * handlers. The release makes the button touchable again, except with the status False, where the
 * shaking does so at its end.
 */
#include "writing/painting/NSButton.h"

#include "engine/draw/Camera.h"
#include "engine/motion/Tween.h"
#include "engine/physics/HitShapes.h"
#include "engine/ui/Pointer.h"
#include "ui/SceneParts.h"
#include "writing/tracing/DrawPath.h"

namespace sprout {
namespace {
// Later handlers move down by one: after index 0 is removed from three handlers, the old index 1
// is 0. An index out of range is ignored.
void RemoveAt(std::vector<Action>& handlers, int index) {
  if (index >= 0 && index < int(handlers.size())) handlers.erase(handlers.begin() + index);
}
}  // namespace

// Both lambdas keep `this`, so the button must stay at its address until Dispose. Without a main
// camera, `id` stays -1 and the button gets no input.
NSButton::NSButton(std::string name, Status status) : buttonName(std::move(name)), status(status) {
  IE = [this] { return WrongAnimation(); };
  Camera* camera = Camera::Main();
  if (!camera) return;
  adaptor = camera->object->GetOrAdd<ResumableTaskAdaptor>();
  id = adaptor->listener.Add([this] { PollInput(); });
}

// Clearing `id` first makes a second call harmless. RemoveNSButton causes one, since the
// destructor calls Dispose again.
void NSButton::Dispose() {
  if (int token = std::exchange(id, -1); token != -1 && adaptor) adaptor->listener.Remove(token);
}

// The position and scale at this moment become the rest state to which Shake and Shrink return, so
// place the object before linking it.
void NSButton::LinkToSceneObject(Object* obj, Collider2DType type) {
  if (!obj) return;
  *buttonInfo = {obj, obj->Position(), obj->LocalScale(), true, false};
  if (!obj->Get<FlatShape>()) SelectColliderType(obj, type);
}

// A polygon starts as the rectangle around the visual, or as a square from -0.5 to 0.5 if there is
// no visual. The type `none` adds nothing.
void NSButton::SelectColliderType(Object* obj, Collider2DType type) {
  if (type == Collider2DType::box) obj->GetOrAdd<HitBox>();
  if (type == Collider2DType::circle) obj->GetOrAdd<HitCircle>();
  if (type != Collider2DType::polygon || obj->Get<HitPolygon>()) return;
  auto* visual = obj->Get<Visual>();
  Box box = visual ? visual->Bounds() : Box{-0.5f, -0.5f, 1, 1};
  obj->Add<HitPolygon>()->points =
      std::vector<Vec2>{{box.x, box.y}, {box.Right(), box.y}, {box.Right(), box.Top()}, {box.x, box.Top()}};
}

void NSButton::RemoveClickDownEvent(int index) { RemoveAt(clickDown_listener, index); }
void NSButton::RemoveErrorEvent(int index) { RemoveAt(error_listener, index); }

void NSButton::CreateAnimation(NsButtonIEnumerator diy, Status of) {
  if (of != Status::None) (of == Status::True ? IE2 : IE) = std::move(diy);
}

void NSButton::PollInput() {
  if (!Interactable || !target()) return;
  if (Pointer::WentDownOnWorld() && canTouch()) {
    FlatShape* hit = Shapes::At(PressPoint());
    // Objects are compared by name, so a hit on another object with the target's name counts too.
    if (hit && hit->object->Name() == target()->Name()) Press();
  } else if (Pointer::WentUp()) {
    buttonInfo->isTouched = false;
    // The shake is still in charge of canTouch. Setting it here would let a second shake start
    // during the first.
    if (status == Status::False) return;
    Shrink(0);
    canTouch() = true;
  }
}

void NSButton::Press() {
  buttonInfo->isTouched = true;
  canTouch() = false;
  if (status == Status::False && IE && adaptor) adaptor->StartTask(IE());
  if (status == Status::True) Shrink(0.05f);
  // Copies the list of handlers, since one of them may remove the button.
  const std::vector<Action> handlers = status == Status::False ? error_listener : clickDown_listener;
  for (const Action& handler : handlers) handler();
}

// Subtracts from the recorded scale, not the current one, so presses don't add up: a scale of 1
// becomes 0.95, and `by` = 0 restores 1.
void NSButton::Shrink(float by) const {
  Vec3 full = buttonInfo->origin_scale;
  if (!IE2) target()->SetLocalScale({full.x - by, full.y - by, target()->LocalScale().z});
}

// Each pause is slightly longer than the 0.1 second move, so one move ends before the next starts.
// The whole shake takes 0.11 + 0.11 + 0.21 = 0.43 seconds.
Task NSButton::Shake(std::shared_ptr<ButtonInfo> info) {
  info->canTouch = false;
  for (float aside : {-0.1f, 0.1f, 0.f}) {
    if (!info->target) co_return;
    MoveTo(info->target, {info->origin_pos.x + aside, info->target->Position().y}, {.time = 0.1f});
    co_await Seconds{aside == 0 ? 0.21 : 0.11};
  }
  info->canTouch = true;
}

void NSButtonManager::LinkToSceneObject(const std::string& key, Object* obj, NSButton::Collider2DType type) {
  // try_emplace builds the button inside the map only if the key is new, so a taken key registers
  // no second listener. Map entries never change their address, which the button's lambdas rely
  // on.
  auto [entry, isNew] = buttons.try_emplace(key, key, NSButton::Status::None);
  if (isNew) entry->second.LinkToSceneObject(obj, type);
}

void NSButtonManager::RemoveNSButton(const std::string& key) {
  Find(key).Dispose();
  buttons.erase(key);
}

}  // namespace sprout
