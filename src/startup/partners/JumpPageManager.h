#pragma once
// Opens the page that the launcher of the partner's tablet asks for, such as "math_classify2": logs the
// learner in at the app centre and at the page's sub-app first. What it does not know leads to the home.
#include <string>

#include "platform/SubApp.h"

namespace sprout {

class JumpPageManager {
 public:
  static JumpPageManager& getInstance();  // on that tablet it asks for the action anew
  static inline std::string KdvPageAction;

  void OnKdvJumpPage(const std::string& action);
  void KdvLoginJump();  // the app centre is logged in

  void OnChineseLoginOpen();
  void OnMathLoginOpen() { Open(AppType::Math); }
  void OnEnglishLoginOpen() { Open(AppType::English); }
  void OnSpellLoginOpen() { Open(AppType::Spell); }
  void OnKnowLoginOpen() { Open(AppType::Knowledge); }

  static void LoadPageScene();
  static void LoadLoginScene();
  static void KdvLoginOut();  // of all back ends; the login scene opens

 private:
  static void Open(AppType app);
};

}  // namespace sprout
