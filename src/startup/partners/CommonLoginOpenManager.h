#pragma once
// Some learning tablets open a sub-app directly instead of the app centre. Each of these functions logs the
// app centre's learner in to one sub-app and opens its home; if the login fails, the login scene opens.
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
