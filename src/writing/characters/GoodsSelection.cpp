/*
 * Fills a container bit by bit and can fly it off once it's full. `Fill` only sets a target;
 * `Update` raises the picture to it over the following frames and starts the launch at the full
 * mark. With or without a flight, the way ends in `Finish`, which moves `step` on and calls back.
 */
#include "writing/characters/GoodsSelection.h"

#include "engine/motion/Tween.h"
#include "engine/skeleton/Armature.h"
#include "ui/animation/TweenPath.h"
#include "writing/characters/OtherSetting.h"
#include "writing/characters/SceneCaches.h"
#include "writing/characters/WriteController.h"

namespace sprout {

DESCRIBE(GoodsSelection, Field(threeTimes), Field(LaunchItem), Field(objects), Field(position),
         Field(max_count), Field(step), Method(SetState), Method(SelectCurrent), Method(Fill),
         Method(LaunchTween));

Image* GoodsSelection::GetObjectsImage(int index) const {
  Object* slot = EntryOf(objects, index);
  return slot ? slot->GetBelow<Image>(true) : nullptr;
}

void GoodsSelection::Start() {
  SetState();
  SelectCurrent(0);
}

void GoodsSelection::SetState() {
  for (int i = 0; i < std::ssize(objects); ++i)
    if (Image* picture = GetObjectsImage(i)) picture->fill = 0;
}

void GoodsSelection::SelectCurrent(int slot) {
  previous = current;
  current = GetObjectsImage(slot);
  m_index = 0;
  temp_amount = 0;
}

void GoodsSelection::Fill() {
  // With `max_count` 4 the targets are 0.25, 0.5, 0.75 and 1. The lower limit of 1 prevents a
  // division by zero.
  targetAmount = float(++m_index) / float(std::max(max_count, 1));
  startFill = true;
  auto* setting = FindFirst<OtherSetting>();
  auto* writing = FindFirst<WriteController>();
  Object* effect = setting && writing ? setting->animIntoEffect() : nullptr;
  if (!effect) return;
  if (auto* armature = effect->Get<Armature>()) armature->Play(std::to_string(writing->threeTimesCount));
  if (Object* slot = EntryOf(objects, writing->threeTimesCount - 1)) effect->SetPosition(slot->Position());
}

void GoodsSelection::Update() {
  if (!startFill || !current) return;
  // The fill grows by 1 a second. Clamping makes it meet the target exactly, which ends the
  // filling.
  temp_amount = std::min(temp_amount + Time::Delta(), targetAmount);
  current->fill = temp_amount;
  if (temp_amount < targetAmount) return;
  startFill = false;
  // The exact comparison works, because a full container's target is a number divided by itself.
  if (targetAmount == 1) LaunchTween();
}

void GoodsSelection::LaunchTween() {
  TweenPath* path = LaunchItem ? FindPath(fmt::format("line_{}", step)) : nullptr;
  // Without usable flight data the container counts as finished at once.
  if (!path || path->nodes.size() < 3 || position.size() < 2) return Finish();
  isLaunched = true;
  Ref<Object> flying = current->object->Ancestor(2);
  Vec2 home = flying->Position();
  path->nodes[0] = home;
  path->nodes[1] = Vec2(position[0]);
  path->nodes[2] = Vec2(position[1]);
  MoveAlong(flying, path->WorldPoints(), {.time = 0.6f, .ease = Ease::Linear});
  ScaleTo(flying, {0.2f, 0.2f}, {.time = 0.2f});
  auto land = [this, flying, home] {
    StopTweens(flying);
    flying->SetLocalScale(0);
    flying->SetPosition(home);
    Finish();
  };
  // Waits slightly longer than the flight of 0.6 seconds.
  After(0.61, land, this);
}

void GoodsSelection::Finish() {
  // Moves on before the callback, which therefore sees the next container's number.
  ++step;
  if (FillCallback) FillCallback();
  isLaunched = false;
}

}  // namespace sprout
