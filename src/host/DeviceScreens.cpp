#include "host/DeviceScreens.h"

#include "engine/core/World.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "navigation/AccountClosing.h"
#include "pinyin/home/MainUIPinYin.h"
#include "ui/WebPanels.h"

namespace sprout {
namespace {

// Shows one of the phone's own screens over the application. If the same screen is already open, it is
// replaced.
Object* Show(const std::string& name) {
  if (Object* old = FindObject(name)) Destroy(old);
  Object* shown = Create("Prefabs/Device/" + name);
  if (shown) shown->SetName(name);
  return shown;
}

Action Remover(Object* shown) {
  return [shown = Ref(shown)] {
    if (shown) Destroy(shown);
  };
}

}  // namespace

void ShowDevicePage(const std::string& address) {
  Object* page = Show("DevicePage");
  if (!page) return;
  auto* panel = page->GetBelow<WebUI>();
  panel->ActionClose = [remove = Remover(page)] {
    remove();
    // Lets the home screen of the pinyin sub-app play its music again, which has paused while the web page
    // was open.
    Object* home = FindObject("CanvasMain");
    if (auto* pinyin = home ? home->Get<MainUIPinYin>() : nullptr) pinyin->WebServiceCloseCallback();
  };
  panel->webView->message.Add([panel = Ref(panel)](const std::string& link) {
    // Closes the web page, because it would cover the application's message boxes.
    if (panel) panel->ClickClose();
    FollowServiceLink(link);
  });
  panel->SetUrl(address);
}

void ShowTextMessage(const std::string& mobile, const std::string& text) {
  // How long the text message is shown, in seconds; by then, the user can request another code.
  constexpr double Seconds = 30;
  Object* message = Show("TextMessage");
  if (!message) return;
  message->FindBelow("receiver")->Get<Text>()->text = "短信 · " + mobile;
  message->FindBelow("words")->Get<Text>()->text = text;
  message->GetBelow<Button>()->click.Add(Remover(message));
  After(Seconds, Remover(message), message, TimeKind::Real);
}

}  // namespace sprout
