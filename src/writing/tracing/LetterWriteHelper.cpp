/*
 * Plays clips and delays actions: PlayAudio passes the clip's length to InvokeDelay, which runs
 * WaitForSecondsCallback as a task of the host.
 */
#include "writing/tracing/LetterWriteHelper.h"

#include "engine/draw/Window.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

LetterWriteHelper& LetterWriteHelper::GetInstance() {
  static LetterWriteHelper instance;
  return instance;
}

void LetterWriteHelper::PlayAudio(Component* host, Asset<Clip> clip, Vec3 position, Action action) const {
  PlayOneShot(clip, position);
  if (action) InvokeDelay(host, LengthOf(clip), std::move(action));
}

void LetterWriteHelper::InvokeDelay(Component* host, double time, Action callback) const {
  host->StartTask(WaitForSecondsCallback(time, std::move(callback)));
}

Task LetterWriteHelper::WaitForSecondsCallback(double time, Action callback) {
  co_await Seconds{time};
  if (callback) callback();
}

// Judges by the screen's shape in either orientation: 4:3 gives 0.75 and counts as an iPad, 16:9
// gives 0.56 and doesn't.
bool LetterWriteHelper::IsIpad() const {
  Vec2 screen = Window::Size();
  return std::min(screen.x, screen.y) / std::max(screen.x, screen.y) > 0.68f;
}

}  // namespace sprout
