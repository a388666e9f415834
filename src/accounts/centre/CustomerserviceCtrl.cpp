// The button that opens the customer service's page in the browser.
#include "accounts/centre/CommonMergeManager.h"
#include "engine/core/Object.h"

namespace sprout {

struct CustomerserviceCtrl : Component {
  void OnCallCustomerServiceBtn() { CommonMergeManager::ShowWebService(); }
  void WebServiceCloseCallback() {}  // called by the device when the page closes
};
DESCRIBE(CustomerserviceCtrl, Alias(MathCustomerserviceCtrl), Method(OnCallCustomerServiceBtn),
         Method(WebServiceCloseCallback));

}  // namespace sprout
