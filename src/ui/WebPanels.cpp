#include "ui/WebPanels.h"

#include "engine/scene/Template.h"
#include "engine/ui/ScrollView.h"

namespace sprout {

void WebUI::ClickClose() {
  if (ActionClose) ActionClose();
  Destroy(object);
}

WebPage& ShowH5Controller::h5WebView() {
  if (!page) page = Create("ui/WebView", object)->GetBelow<WebPage>(true);
  return *page;
}

void ShowH5Controller::ShowH5(std::string h5_url,
                              const std::vector<std::pair<std::string, std::string>>& url_param,
                              Messages OnReceivedMessage, MayClose OnWebViewShouldClose) {
  if (!h5_url.empty()) {
    char between = '?';
    for (auto& [name, value] : url_param)
      if (!name.empty() && !value.empty())
        h5_url += fmt::format("{}{}={}", std::exchange(between, '&'), name, value);
    if (between == '?') h5_url += '?';
    std::erase(h5_url, ' ');
  }
  ShowH5(std::move(h5_url), std::move(OnReceivedMessage), std::move(OnWebViewShouldClose));
}

void ShowH5Controller::ShowH5(std::string h5_url, Messages OnReceivedMessage, MayClose OnWebViewShouldClose) {
  if (h5_url.empty()) {
    if (errorCallBack) errorCallBack();
    return;
  }
  data = {std::move(h5_url), std::move(OnReceivedMessage), std::move(OnWebViewShouldClose)};
  if (loadingGo) loadingGo->SetActive(true);
  WebPage& view = h5WebView();
  view.finished.Set([self = Ref(this)](int) {
    if (self && self->loadingGo) self->loadingGo->SetActive(false);
  });
  view.message.Set(data->OnReceivedMessage);
  view.Load(data->h5_url);
}

void ShowH5Controller::ClearH5WebView() {
  backButtonEnable = false;
  if (page) Destroy(page->object->GetAbove<ScrollView>()->object);
  page = nullptr;
}

void ShowH5Controller::CloseH5() {
  ClearH5WebView();
  data.reset();
}

void ShowH5Controller::Update() {
  if (!data || !page || !Keys::WentDown(Key::Escape) || (backButtonEnable && page->GoBack())) return;
  if (!data->OnWebViewShouldClose || data->OnWebViewShouldClose()) CloseH5();
}

void ShowH5Controller::OnPause(bool paused) {
  if (!data) return;
  if (paused) return ClearH5WebView();
  H5Data again = *data;
  ShowH5(again.h5_url, again.OnReceivedMessage, again.OnWebViewShouldClose);
}

DESCRIBE(WebUI, Field(webView), Method(SetUrl), Method(ClickClose));
DESCRIBE(ShowH5Controller, Field(loadingGo), Field(backButtonEnable), Method(CloseH5));

}  // namespace sprout
