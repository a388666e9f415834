#pragma once
// The tutorial of a word card's painting scene: a finger invites the first stroke, and later the last tap,
// which brings the reward. On one card it also teaches the tools, until the child has completed it once.
#include "engine/core/Object.h"
#include "engine/sound/Clip.h"
#include "platform/PreferenceKey.h"

namespace sprout {

class MainActivity;

// 1 once the child has learnt the tools
inline constexpr PreferenceKey<int> PaintCourseKey{{"paint_course"}};
bool ArePaintingToolsTaught();

class CourseScript : public Component {
 public:
  float speed = 4;  // speed of the hint finger, in units a second
  std::string path_name;
  Ref<Object> finger;       // the hint finger, which moves along a path
  Ref<Object> fingerClick;  // the finger that asks for the last tap
  bool overCourse = true;   // false while the hint finger waits for the child's first touch
  bool gameSet = false;     // waiting for the child's last tap
  Ref<Object> word;
  bool isFirstLevelCourse = false;  // this card teaches the tools

  Task Course();    // shows the hint finger
  void HandOver();  // ends the hint and starts the lesson; later calls do nothing
  static Asset<Clip> GetStepClip(int step);

  // The steps that teach the tools. On other cards they do nothing.
  void EnableEraser();
  void GameStart();
  void TalkNextStep();
  void TalkFinishStep();
  void TalkClickAnim();
  void ResetPanel();

  void ClickFinger();
  void GameSet() { gameSet = true; }

  void Awake() override;
  void Start() override;
  void Update() override;

 private:
  Task TeachPens();
  Task TeachEraser();
  void TeachButton(int step);
  Seconds Say(int step) const;  // plays an instruction and returns the time to wait for its end
  void OnFinalTap();

  Ref<MainActivity> lesson;
  bool hasHandedOver = false;
};

// Removes the spotlight from the next or finish button.
void EndButtonSpotlight();

}  // namespace sprout
