#pragma once
// The tutorial of a painting scene. A finger invites the child to paint and, at the end, to tap the finished
// picture, which earns coins. If `isFirstLevelCourse` is set, the tutorial also teaches the pens and the
// eraser, until the child has completed it once.
#include "engine/core/Object.h"
#include "engine/sound/Clip.h"
#include "platform/PreferenceKey.h"

namespace sprout {

class MainActivity;

// 1 if the child has completed the tutorial about the pens and the eraser, otherwise 0.
inline constexpr PreferenceKey<int> PaintCourseKey{{"paint_course"}};
bool ArePaintingToolsTaught();

class CourseScript : public Component {
 public:
  float speed = 4;  // speed of the finger that invites the child to paint, in world units a second
  std::string path_name;
  Ref<Object> finger;       // the finger that invites the child to paint; it moves along a path
  Ref<Object> fingerClick;  // the finger that invites the child to tap the finished picture
  // Whether the first invitation is over. It is false while the finger waits for the child's first touch.
  bool overCourse = true;
  bool gameSet = false;  // whether the picture is finished and waits for the child's tap
  Ref<Object> word;
  bool isFirstLevelCourse = false;  // whether this picture's tutorial also teaches the pens and the eraser

  Task Course();    // shows the finger that invites the child to paint
  void HandOver();  // Hides the inviting finger and lets the child paint. Later calls do nothing.
  static Asset<Clip> GetStepClip(int step);

  // The steps of the tutorial about the pens and the eraser. In scenes without this tutorial, these functions
  // do nothing.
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
  Seconds Say(int step) const;  // plays a spoken instruction and returns how long to wait for its end
  void OnFinalTap();

  Ref<MainActivity> lesson;
  bool hasHandedOver = false;
};

// Removes the dark overlay that leaves only the "next" or "finish" button visible.
void EndButtonSpotlight();

}  // namespace sprout
