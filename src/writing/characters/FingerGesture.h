#pragma once
// The finger that shows how a stroke is written, over and over, while the child is not writing itself.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class Armature;

struct ParamArgs {
  float speed = 2;   // units a second
  std::string name;  // of a TweenPath
};

class FingerGesture : public Component {
 public:
  Ref<Object> finger;            // travels along the path and carries the figure named "guide"
  std::vector<ParamArgs> paths;  // one for each stroke
  bool playOnStart = true;
  int step = 0;                        // the present path
  Ref<Object> touch_start, touch_end;  // markers, by default the objects of these names

  void InitPathMove(int id = 0);  // shows the present path from its beginning
  void Drawing();                 // the child writes: out of its way
  void NextPath();                // stays on the last one
  void ResetStep();
  void ResetTouch();
  Vec2 GetStartPosition() const;
  Vec2 GetEndPosition() const;
  void PlayStarEffect();
  void PlayStarEffect(Vec2 pos);

  Event<> nextGroup;  // the next path begins, and with it the next group of things to collect

  void Start() override;

 private:
  std::vector<Vec2> Way() const;
  float Speed() const;
  Task Demonstrate();

  Ref<Armature> figure;
  Ref<Object> star;
  TaskHandle demonstration;
};

// Plays the steps of a figure that grows with every stroke.
class LineStep : public Component {
 public:
  void PlayStepAnimation(Action callback);
  void ResetStep() { m_step = 1; }
  void SetCallBack(Action value) { m_callback = std::move(value); }

  int m_step = 1;
  Action m_callback;
};

}  // namespace sprout
