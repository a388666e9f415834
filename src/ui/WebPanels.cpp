#include "ui/WebPanels.h"

#include "engine/scene/Template.h"
#include "platform/DataConverter.h"

namespace sprout {

void ShowPageFailure(WebPage& page) {
  page.ShowHtml(R"(<title>打不开</title>
      <h2 style="margin-top: 6em; text-align: center; color: #3B3A5A">这个页面暂时打不开，请检查网络。</h2>)",
                page.Url());
}

void WebUI::Awake() {
  if (!webView) return;
  webView->finished.Add([page = webView](int status) {
    if (status <= 0 || status >= 400) ShowPageFailure(*page);
  });
}

void WebUI::ClickClose() {
  if (ActionClose) ActionClose();
  Destroy(object);
}

WebPage& ShowH5Controller::h5WebView() {
  if (page) return *page;
  view = Create("ui/WebView", object);
  view->SetSiblingIndex(0);
  view->groupAlpha = 0;  // the web view stays invisible until its first page is loaded
  page = view->GetBelow<WebPage>(true);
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

void ShowH5Controller::ShowH5(std::string h5_url, const Record& url_param, Messages OnReceivedMessage,
                              MayClose OnWebViewShouldClose) {
  std::vector<std::pair<std::string, std::string>> texts;
  for (auto& [name, value] : url_param) texts.emplace_back(name, DataConverter::ToString(value));
  ShowH5(std::move(h5_url), texts, std::move(OnReceivedMessage), std::move(OnWebViewShouldClose));
}

void ShowH5Controller::ShowH5(std::string h5_url, Messages OnReceivedMessage, MayClose OnWebViewShouldClose) {
  if (h5_url.empty()) {
    if (errorCallBack) errorCallBack();
    return;
  }
  data = {std::move(h5_url), std::move(OnReceivedMessage), std::move(OnWebViewShouldClose)};
  if (loadingGo) loadingGo->SetActive(true);
  h5WebView().finished.Set([self = Ref(this)](int) {
    if (self && self->loadingGo) self->loadingGo->SetActive(false);
    if (self && self->view) self->view->groupAlpha = 1;
  });
  page->message.Set(data->OnReceivedMessage);
  page->Load(data->h5_url);
}

void ShowH5Controller::ClearH5WebView() {
  backButtonEnable = false;
  if (view) Destroy(view);
  if (loadingGo) loadingGo->SetActive(false);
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

DESCRIBE(WebUI, Field(webView), Field(ActionClose), Method(SetUrl), Method(ClickClose));
DESCRIBE(ShowH5Controller, Field(loadingGo), Field(backButtonEnable), Field(errorCallBack),
         Function(Instance), Method(h5WebView),
         Method(ShowH5, void(std::string, ShowH5Controller::Messages, ShowH5Controller::MayClose),
                void(std::string, Record, ShowH5Controller::Messages, ShowH5Controller::MayClose)),
         Method(CloseH5));

}  // namespace sprout
