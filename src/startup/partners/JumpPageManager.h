#pragma once
// Opens a page of the application for which the launcher of a partner company's tablet asks by its name, such
// as "math_classify2". First, the learner is logged in to the app centre and to the sub-app with that page.
// If the name is unknown, the app centre opens.
#include <string>

#include "platform/SubApp.h"

namespace sprout {

class JumpPageManager {
 public:
  // Returns the only instance. On a tablet with its own launcher, each call also asks the device again which
  // page is wanted.
  static JumpPageManager& getInstance();
  static inline std::string KdvPageAction;

  void OnKdvJumpPage(const std::string& action);
  void KdvLoginJump();  // opens the requested page after the login to the app centre

  void OnChineseLoginOpen();
  void OnMathLoginOpen() { Open(AppType::Math); }
  void OnEnglishLoginOpen() { Open(AppType::English); }
  void OnSpellLoginOpen() { Open(AppType::Spell); }
  void OnKnowLoginOpen() { Open(AppType::Knowledge); }

  static void LoadPageScene();
  static void LoadLoginScene();
  static void KdvLoginOut();  // logs out of all sub-apps and opens the login screen

 private:
  static void Open(AppType app);
};

}  // namespace sprout
