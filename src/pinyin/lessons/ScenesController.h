#pragma once
// Opens a pinyin lesson's next writing scene. After the last one come the games or the home.

namespace sprout {

class ScenesController {
 public:
  static ScenesController& GetInstance();
  int GetSceneLevel() const;  // the scene's number, such as 3 for "writescene_3"
  void ChangeScene() const;
};

}  // namespace sprout
