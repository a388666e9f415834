#pragma once
// Leads from one writing scene of a pinyin lesson to the next, and after the last one on to the games, or
// home.

namespace sprout {

class ScenesController {
 public:
  static ScenesController& GetInstance();
  int GetSceneLevel() const;  // 3 in "writescene_3"
  void ChangeScene() const;
};

}  // namespace sprout
