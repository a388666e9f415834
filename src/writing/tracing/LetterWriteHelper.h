#pragma once
// Plays sounds and runs delayed actions for letter tracing. The delayed actions are tasks of the component
// `host`; if it is destroyed, they never run.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/Clip.h"

namespace sprout {

class LetterWriteHelper {
 public:
  static LetterWriteHelper& GetInstance();

  void PlayAudio(Component* host, Asset<Clip> clip, Vec3 position,
                 Action action = {}) const;  // `action` runs when the clip has ended
  void InvokeDelay(Component* host, double time, Action callback) const;
  static Task WaitForSecondsCallback(double time, Action callback);
  double GetSubSeconds(double startTiem, double endTime) const { return std::abs(endTime - startTiem); }
  bool IsIpad() const;
};

}  // namespace sprout
