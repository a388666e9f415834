#pragma once
// Sounds and delays of pinyin tracing. What waits is a task of its host, and ends with it.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/Clip.h"

namespace sprout {

class LetterWriteHelper {
 public:
  static LetterWriteHelper& GetInstance();

  void PlayAudio(Component* host, Asset<Clip> clip, Vec3 position,
                 Action action = {}) const;  // then the action
  void InvokeDelay(Component* host, double time, Action callback) const;
  static Task WaitForSecondsCallback(double time, Action callback);
  double GetSubSeconds(double startTiem, double endTime) const { return std::abs(endTime - startTiem); }
  bool IsIpad() const;
};

}  // namespace sprout
