/*
 * Measures a server's response time in an endless cycle: SendPing sends a request, the reply goes
 * to Show, and Show starts the one-second timer that leads back to SendPing. Awake starts the
 * cycle once the label exists, and ChangeIpOrAddress restarts it with another server. At most one
 * request or timer is meant to be pending, so each new request first cancels both.
 */
#include "ui/PingDialog.h"

#include "engine/device/HostDevice.h"
#include "engine/web/Web.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

constexpr Color Green{0, 0.6f, 0.2f, 1}, Yellow{0.9f, 0.7f, 0, 1}, Red{0.9f, 0.1f, 0.1f, 1};

// The limits belong to the slower class: 79 ms is green, 80 ms is yellow and 200 ms is red.
Color PingDialog::ColorFor(double milliseconds) {
  return milliseconds < 80 ? Green : milliseconds < 200 ? Yellow : Red;
}

void PingDialog::Awake() {
  if (!label) {
    label = object->GetOrAdd<Text>();
    label->wraps = false;
    object->SetRect({.anchorMin = {}, .anchorMax = {}, .pivot = {}, .position = {10, 0}, .size = {125, 50}});
  }
  // This needs the label, so it has to come after the block above. It also gives a label set in
  // the scene the size from `fontSize`.
  SetFontSize(fontSize);
  std::string host = KnowledgeAppConst::ApiHost.Text();
  // The search starts at index 8, behind the two slashes of the scheme, and so finds the slash
  // that ends the host name. If there is none, the whole text is kept.
  ChangeIpOrAddress(host.substr(0, host.find('/', std::string_view("https://").size())) +
                    "/h5/privacy/xieyi.htm");
}

void PingDialog::ChangeIpOrAddress(std::string ip_string) {
  IP = ApplicationUtil::SetDomainApi(std::move(ip_string));
  SendPing();
}

void PingDialog::ChangeDialogPos(Box place) {
  Vec2 corner = object->Parent()->ToLocal({place.x, place.y}),
       far = object->Parent()->ToLocal({place.Right(), place.Top()});
  object->SetSize(far - corner);
  object->SetLocalPosition((corner + far) / 2);
}

// Measures the response time of the server. The connection stays open between the requests, so that the time
// to connect isn't included.
void PingDialog::SendPing() {
  ping.Cancel();
  pause.Cancel();
  const double sent = Time::RealNow();
  // The dialog may be destroyed before the reply arrives, hence the check of `self`. Any status
  // above 0 counts as an answer, even an HTTP error such as 404, because only the time matters.
  ping = Send({.url = IP, .timeout = 10}, [self = Ref(this), sent](const WebReply& reply) {
    if (self && self->label) self->Show(reply.status > 0, (Time::RealNow() - sent) * 1000);
  });
}

void PingDialog::Show(bool answered, double delayTime) {
  const bool connected = HostDevice::Get().Network() != Reachability::None;
  label->color = !connected ? Color{} : answered ? ColorFor(delayTime) : Red;
  label->text = !connected ? "未接入互联网"
                : answered ? fmt::format("延迟: {:.0f}ms", delayTime)
                           : "服务器无响应";
  // The pause begins after the reply, so a slow server is asked less than once a second. Real time
  // keeps the cycle going while the game's time is stopped.
  pause = After(1, [this] { SendPing(); }, this, TimeKind::Real);
}

DESCRIBE(PingDialog, Field(label), Field(fontSize), Method(SendPing), Method(ChangeIpOrAddress),
         Method(ChangeDialogPos), Method(SetFontSize));

}  // namespace sprout
