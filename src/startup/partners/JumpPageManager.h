#pragma once
// Opens the page that a partner tablet's launcher asks for, such as "math_classify2". It first logs the
// learner in to the app centre and to the page's sub-app. Unknown pages open the home.
#include <string>

#include "platform/SubApp.h"

namespace sprout {

class JumpPageManager {
 public:
  // On a partner tablet, each call asks the launcher for its action again.
  static JumpPageManager& getInstance();
  static inline std::string KdvPageAction;

  void OnKdvJumpPage(const std::string& action);
  void KdvLoginJump();  // opens the page, once the app centre is logged in

  void OnChineseLoginOpen();
  void OnMathLoginOpen() { Open(AppType::Math); }
  void OnEnglishLoginOpen() { Open(AppType::English); }
  void OnSpellLoginOpen() { Open(AppType::Spell); }
  void OnKnowLoginOpen() { Open(AppType::Knowledge); }

  static void LoadPageScene();
  static void LoadLoginScene();
  static void KdvLoginOut();  // logs out of all back ends and opens the login scene

 private:
  static void Open(AppType app);
};

}  // namespace sprout
