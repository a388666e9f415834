/*
 * Sets the login flow and the function that opens the partner page.
 */
#include "startup/Install.h"

#include "literacy/login/LiteracyLogin.h"
#include "startup/login/CentreLoginFlow.h"
#include "startup/partners/JumpPageManager.h"

namespace sprout::startup {

void Install() {
  // Static, because LoginFlow::Use takes its address, which must outlast this call.
  static CentreLoginFlow flow;
  LoginFlow::Use(&flow);
  openPartnerPage = [] { JumpPageManager::getInstance().OnKdvJumpPage({}); };
}

}  // namespace sprout::startup
