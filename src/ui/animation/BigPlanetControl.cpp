/*
 * Plays a shuffled list of numbered animations, using a delayed call per animation to start the
 * next, and shuffles again after the last.
 */
#include "ui/animation/BigPlanetControl.h"

#include "engine/core/Clock.h"
#include "engine/skeleton/Armature.h"
#include "platform/Delays.h"

namespace sprout {

std::vector<int> BigPlanetControl::GetIndexRandomNum(int minValue, int maxValue) {
  std::vector<int> source, result;
  for (int number = minValue; number < maxValue; ++number) source.push_back(number);
  while (!source.empty()) {
    int drawn = Chance::Int(0, static_cast<int>(source.size()) - 1);
    result.push_back(source[drawn]);
    // Fills the gap with the last number, so none is drawn twice: drawing index 0 from 1, 2, 3
    // leaves 3, 2.
    source[drawn] = source.back();
    source.pop_back();
  }
  return result;
}
void BigPlanetControl::Start() {
  randomList = GetIndexRandomNum(1, dragonSize + 1);
  PlayAnim(0);
}
void BigPlanetControl::PlayAnim(size_t value) {
  auto* armature = object->Get<Armature>();
  // An empty list, as with a dragonSize of 0, ends the chain here, because no further call is
  // scheduled.
  if (!armature || value >= randomList.size()) return;
  float duration = armature->Play(std::to_string(randomList[value])).duration;
  AsyncEvent::Create(
      [self = Ref(this), next = value + 1] {
        if (!self) return;
        if (next < self->randomList.size()) self->PlayAnim(next);
        else self->Start();
      },
      duration);
}

DESCRIBE(BigPlanetControl, Field(dragonSize));

}  // namespace sprout
