#pragma once
// Opens a sub-app directly, without the app centre, as some partner companies' tablets demand. The learner of
// the app centre is logged in to that sub-app first. If this fails, the login screen opens.
#include "platform/SubApp.h"

namespace sprout {

class CommonLoginOpenManager {
 public:
  static void OnChineseLoginOpen() { Open(AppType::Chinese); }
  static void OnSpellLoginOpen() { Open(AppType::Spell); }
  static void OnEnglishLoginOpen() { Open(AppType::English); }
  static void OnMathLoginOpen() { Open(AppType::Math); }
  static void OnKnowLoginOpen() { Open(AppType::Knowledge); }
  static void LoadLoginScene();

 private:
  static void Open(AppType app);
};

}  // namespace sprout
