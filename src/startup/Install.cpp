#include "startup/Install.h"

#include "startup/login/CentreLoginFlow.h"

namespace sprout::startup {

void Install() {
  static CentreLoginFlow flow;
  LoginFlow::Use(&flow);
}

}  // namespace sprout::startup
