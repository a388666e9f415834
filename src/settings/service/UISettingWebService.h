#pragma once
// Shows the customer service's web page inside the application, for the account of the installed sub-app. The
// page cannot read files of the device.
#include "engine/core/Event.h"
#include "engine/ui/WebPage.h"
#include "platform/SubApp.h"

namespace sprout {

class UISettingWebService : public Component {
 public:
  Ref<WebPage> webView;
  Action ActionClose;

  void ClickClose();
  void Awake() override;
  void Start() override;
  void OnEnable() override;

 protected:
  DESCRIBED;
  virtual std::string Address() const;
  Ref<Object> body;  // the area that is scaled to the screen, in templates that have one
  bool hasFailed = false;
};

}  // namespace sprout
