#pragma once
// Shows the web page of the customer service inside the application. The page is told which learner is logged
// in to the application. It can't read files on the device.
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
  // The part of the panel that is scaled to the screen; null in templates that don't need it.
  Ref<Object> body;
  bool hasFailed = false;
};

}  // namespace sprout
