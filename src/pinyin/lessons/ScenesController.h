#pragma once
// Opens the next writing scene of a pinyin lesson. The last writing scene is followed by the games or the
// pinyin home screen.

namespace sprout {

class ScenesController {
 public:
  static ScenesController& GetInstance();
  int GetSceneLevel() const;  // returns the number of the current writing scene, such as 3 for "writescene_3"
  void ChangeScene() const;
};

}  // namespace sprout
