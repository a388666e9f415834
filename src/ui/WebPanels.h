#pragma once
// Web pages on the screen: a plain panel with a button that closes it, and the place where a screen shows the
// pages of activities.
#include "engine/core/Frame.h"
#include "engine/ui/WebPage.h"

namespace sprout {

void ShowPageFailure(WebPage& page);  // in the place of what did not come

class WebUI : public Component {
 public:
  Ref<WebPage> webView;
  Action ActionClose;
  void Awake() override;
  void SetUrl(std::string url) { webView->Load(std::move(url)); }
  void ClickClose();
};

// While the application is paused there is no page; it is fetched again afterwards.
class ShowH5Controller : public Component {
 public:
  using Messages = std::function<void(std::string)>;  // links of the page that are no web addresses
  using MayClose = std::function<bool()>;             // asked when the device's back key is pressed

  static ShowH5Controller* Instance() { return instance; }  // the one made last
  WebPage& h5WebView();
  // Parameters follow the address as they are; those without a value are left out.
  void ShowH5(std::string h5_url, const std::vector<std::pair<std::string, std::string>>& url_param,
              Messages OnReceivedMessage, MayClose OnWebViewShouldClose);
  void ShowH5(std::string h5_url, Messages OnReceivedMessage, MayClose OnWebViewShouldClose);
  void ShowH5(std::string h5_url, const Record& url_param, Messages OnReceivedMessage,
              MayClose OnWebViewShouldClose);
  void CloseH5();

  Action errorCallBack;           // there was no address
  bool backButtonEnable = false;  // the back key leads back inside the page

  void Awake() override { instance = this; }
  void Update() override;
  void OnPause(bool paused) override;

 private:
  DESCRIBED;
  void ClearH5WebView();
  struct H5Data {
    std::string h5_url;
    Messages OnReceivedMessage;
    MayClose OnWebViewShouldClose;
  };
  static inline Ref<ShowH5Controller> instance;
  std::optional<H5Data> data;  // of the page that is meant to be shown
  Ref<Object> view;
  Ref<WebPage> page;
  Ref<Object> loadingGo;
};

}  // namespace sprout
