#pragma once
// Learning tablets may ask at the start for one sub-app in the place of the app centre. Each of these logs
// the app centre's learner in there and opens its home; a failed login leads to the login scene.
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
