#pragma once
// Shows web pages: WebUI is a simple panel with a close button, ShowH5Controller opens pages about special
// offers.
#include "engine/core/Frame.h"
#include "engine/ui/WebPage.h"

namespace sprout {

// Shows an error message in place of a web page that could not be loaded.
void ShowPageFailure(WebPage& page);

class WebUI : public Component {
 public:
  Ref<WebPage> webView;
  Action ActionClose;
  void Awake() override;
  void SetUrl(std::string url) { webView->Load(std::move(url)); }
  void ClickClose();
};

// Shows a web page over the current screen. While the application is in the background, the page is removed;
// afterwards it is loaded again.
class ShowH5Controller : public Component {
 public:
  // Called when the user taps a link that is not a URL. It receives the link.
  using Messages = std::function<void(std::string)>;
  // Called when the device's back key is pressed; returns whether the page may be closed.
  using MayClose = std::function<bool()>;

  static ShowH5Controller* Instance() { return instance; }  // returns the newest ShowH5Controller
  WebPage& h5WebView();
  // Opens a web page. The parameters are added to the address without escaping. Parameters without a value
  // are left out.
  void ShowH5(std::string h5_url, const std::vector<std::pair<std::string, std::string>>& url_param,
              Messages OnReceivedMessage, MayClose OnWebViewShouldClose);
  void ShowH5(std::string h5_url, Messages OnReceivedMessage, MayClose OnWebViewShouldClose);
  void ShowH5(std::string h5_url, const Record& url_param, Messages OnReceivedMessage,
              MayClose OnWebViewShouldClose);
  void CloseH5();

  Action errorCallBack;           // called if ShowH5 is given an empty address
  bool backButtonEnable = false;  // if true, the device's back key returns to the previous web page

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
  // The web page that is open, or that will be opened again when the application returns from the background.
  std::optional<H5Data> data;
  Ref<Object> view;
  Ref<WebPage> page;
  Ref<Object> loadingGo;
};

}  // namespace sprout
