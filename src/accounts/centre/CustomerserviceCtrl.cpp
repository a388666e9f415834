// The button that opens the web page of the customer service in the browser.
#include "accounts/centre/CommonMergeManager.h"
#include "engine/core/Object.h"

namespace sprout {

struct CustomerserviceCtrl : Component {
  void OnCallCustomerServiceBtn() { CommonMergeManager::ShowWebService(); }
  void WebServiceCloseCallback() {}  // the device calls this function when the customer service's page closes
};
DESCRIBE(CustomerserviceCtrl, Alias(MathCustomerserviceCtrl), Method(OnCallCustomerServiceBtn),
         Method(WebServiceCloseCallback));

}  // namespace sprout
