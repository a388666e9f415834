#pragma once
// The course around the painting of a word card: the finger that invites the first stroke, the
// last tap and its reward. On one card it also teaches the tools, until a child has been through it once.
#include "engine/core/Object.h"
#include "engine/sound/Clip.h"
#include "platform/PreferenceKey.h"

namespace sprout {

class MainActivity;

inline constexpr PreferenceKey<int> PaintCourseKey{{"paint_course"}};  // 1 once the tools are taught
bool ArePaintingToolsTaught();

class CourseScript : public Component {
 public:
  float speed = 4;  // of the hint finger, in units a second
  std::string path_name;
  Ref<Object> finger;       // the hint, on its path
  Ref<Object> fingerClick;  // asks for the last tap
  bool overCourse = true;   // false while the hint waits for the first touch
  bool gameSet = false;     // the last tap is awaited
  Ref<Object> word;
  bool isFirstLevelCourse = false;  // this card teaches

  Task Course();    // shows the hint
  void HandOver();  // ends the hint and lets the lesson run; once
  static Asset<Clip> GetStepClip(int step);

  // The steps of teaching; on other cards they do nothing.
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
  Seconds Say(int step) const;  // gives the wait for its end
  void OnFinalTap();

  Ref<MainActivity> lesson;
  bool hasHandedOver = false;
};

// Ends the spotlight on the next or finish button.
void EndButtonSpotlight();

}  // namespace sprout
