/*
 * Shows web pages in a panel on the desktop and answers the application's calls to the phone by
 * method name. AddWebViewAnswers enters the functions of this file in the table of answers.
 * Messages go back through Tell, either from a tapped link or when the panel is closed.
 */
#include "host/DeviceWebView.h"

#include "engine/device/HostDevice.h"
#include "platform/DataConverter.h"
#include "ui/Say.h"
#include "ui/WebPanels.h"

namespace sprout {
namespace {

using Arguments = std::span<const Value>;

void Tell(const char* method, std::string text = {}) { SendToObject("GiftCtl", method, std::move(text)); }

// "page?a=1&user_id=42&b=2" gives "42". If no "&" follows, the rest of the address is the id.
// Without the key the result is empty, and ShowPage then sends no id.
std::string InvitationId(std::string_view address) {
  constexpr std::string_view Key = "&user_id=";
  const size_t at = address.find(Key);
  if (at == address.npos) return {};
  address.remove_prefix(at + Key.size());
  return std::string(address.substr(0, address.find('&')));
}

void Follow(std::string link) {
  constexpr std::string_view Share = "app:share/";
  if (link == "app:back") return Tell("GoBack");
  if (!link.starts_with(Share)) return;
  // The loading sign stays until the application calls CloseShareLoading or WebShowLoadError.
  ShowLoading("正在生成海报...");
  Tell("AndroidGotoShare", link.substr(Share.size()));
}

Value ShowPage(Arguments arguments) {
  const std::string address = DataConverter::ToString(arguments[0]);
  auto* panel = Create("Prefabs/Device/DeviceWebView")->GetBelow<WebUI>();
  panel->ActionClose = [] { Tell("GoBack"); };
  panel->webView->message.Add(Follow);
  panel->SetUrl(address);
  if (std::string id = InvitationId(address); !id.empty()) Tell("AndroidGetUid", id);
  return {};
}

Value CloseLoading(Arguments) {
  HideLoading();
  return {};
}

Value ShowError(Arguments arguments) {
  HideLoading();
  ShowMsg(DataConverter::ToString(arguments[0]));
  return {};
}

constexpr std::pair<const char*, Value (*)(Arguments)> Answers[] = {
    {"ShowX5Webview", ShowPage}, {"CloseShareLoading", CloseLoading}, {"WebShowLoadError", ShowError}};

}  // namespace

void AddWebViewAnswers(Record& answers) {
  // A method that already has an answer keeps it, so answers added earlier take precedence.
  for (auto& [method, answer] : Answers)
    if (!answers.Find(method)) answers[method] = Value::Function(answer);
}

}  // namespace sprout
