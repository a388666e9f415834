#pragma once
// The page of the customer service inside the application, for the account of the sub-app that was installed.
// Pages can read no files of the device.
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
  Ref<Object> body;  // of a page that fits itself to the screen
  bool hasFailed = false;
};

}  // namespace sprout
