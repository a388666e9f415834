#pragma once
// Shows web pages: a simple panel with a close button, and a controller for the pages of activities.
#include "engine/core/Frame.h"
#include "engine/ui/WebPage.h"

namespace sprout {

void ShowPageFailure(WebPage& page);  // shows an error text instead of a page that could not be loaded

class WebUI : public Component {
 public:
  Ref<WebPage> webView;
  Action ActionClose;
  void Awake() override;
  void SetUrl(std::string url) { webView->Load(std::move(url)); }
  void ClickClose();
};

// Shows a web page on the current screen. The page is removed while the application is paused, and loaded
// again afterwards.
class ShowH5Controller : public Component {
 public:
  using Messages = std::function<void(std::string)>;  // receives tapped links that are no web addresses
  using MayClose = std::function<bool()>;  // asked whether the device's back key may close the page

  static ShowH5Controller* Instance() { return instance; }  // returns the newest instance
  WebPage& h5WebView();
  // Opens a page. The parameters are added to the address without escaping; those without a value are left
  // out.
  void ShowH5(std::string h5_url, const std::vector<std::pair<std::string, std::string>>& url_param,
              Messages OnReceivedMessage, MayClose OnWebViewShouldClose);
  void ShowH5(std::string h5_url, Messages OnReceivedMessage, MayClose OnWebViewShouldClose);
  void ShowH5(std::string h5_url, const Record& url_param, Messages OnReceivedMessage,
              MayClose OnWebViewShouldClose);
  void CloseH5();

  Action errorCallBack;           // called if the address is empty
  bool backButtonEnable = false;  // if true, the back key returns to the previous page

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
  std::optional<H5Data> data;  // the page that is open, or will be again after a pause
  Ref<Object> view;
  Ref<WebPage> page;
  Ref<Object> loadingGo;
};

}  // namespace sprout
