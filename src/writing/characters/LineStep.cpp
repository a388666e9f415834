/*
 * Pairs each stroke with a section of the figure's animation. A step plays its section, waits for
 * the length of it, lets the ItemReplaceManager's current entry put out its pictures, and then
 * advances m_step and runs the caller's callback. Once m_step exceeds max_step, the figure goes to
 * the back and further calls play nothing.
 */
#include "writing/characters/LineStep.h"

#include "writing/characters/ItemReplace.h"
#include "writing/characters/SceneCaches.h"

namespace sprout {

DESCRIBE(LineStep, Field(dragonBonesArmature), Field(itemReplace), Field(max_step), Field(m_step),
         Method(PlayStepAnimation, void(Action), void(std::string, Action)), Method(PlayStepAnimation2),
         Method(ResetStep), Method(SetCallBack));

void LineStep::Start() {
  if (auto* voices = FindFirst<AudioCache>()) max_step = voices->Count();
}

void LineStep::PlayStepAnimation(Action callback) {
  if (callback) After(0.02, std::move(callback), this);
}

bool LineStep::ComeForward() {
  dragonBonesArmature->order = m_step > max_step ? -3 : 3;
  return m_step <= max_step;
}

void LineStep::PlayStepAnimation(const std::string& animName, Action callback) {
  if (!ComeForward()) return;
  // Step 2 returns entry 0 to the pool, step 3 entry 1; step 1 has no predecessor and calls
  // PutInPool below instead.
  if (m_step > 1) itemReplace->Current()->ReturnToPool(m_step - 2);
  float seconds = dragonBonesArmature->Play(animName).duration;
  if (m_step == 1) itemReplace->Current()->PutInPool();
  auto handOver = [this, callback = std::move(callback)] {
    itemReplace->Current()->Replace(m_callback);
    ++m_step;
    PlayStepAnimation(callback);
  };
  After(seconds, handOver, this);
}

void LineStep::PlayStepAnimation2(const std::string& animName) {
  if (!ComeForward()) return;
  itemReplace->Current()->Replace(m_callback);
  dragonBonesArmature->Play(animName);
}

}  // namespace sprout
