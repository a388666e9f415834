// Opens the page of the customer service, wherever a screen puts its button.
#include "accounts/centre/CommonMergeManager.h"
#include "engine/core/Object.h"

namespace sprout {

struct CustomerserviceCtrl : Component {
  void OnCallCustomerServiceBtn() { CommonMergeManager::ShowWebService(); }
  void WebServiceCloseCallback() {}  // told by the device
};
DESCRIBE(CustomerserviceCtrl, Alias(MathCustomerserviceCtrl), Method(OnCallCustomerServiceBtn),
         Method(WebServiceCloseCallback));

}  // namespace sprout
