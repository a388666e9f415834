#include "ui/PingDialog.h"

#include "engine/device/HostDevice.h"
#include "engine/web/Web.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

constexpr Color Green{0, 0.6f, 0.2f, 1}, Yellow{0.9f, 0.7f, 0, 1}, Red{0.9f, 0.1f, 0.1f, 1};

Color PingDialog::ColorFor(double milliseconds) {
  return milliseconds < 80 ? Green : milliseconds < 200 ? Yellow : Red;
}

void PingDialog::Awake() {
  std::string host = KnowledgeAppConst::ApiHost.Text();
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

// The connection stays open, so that what is measured is the way there and back.
void PingDialog::SendPing() {
  const double sent = Time::RealNow();
  Send({.url = IP, .timeout = 10}, [self = Ref(this), sent](WebReply) {
    if (!self || !self->label) return;
    const double passed = (Time::RealNow() - sent) * 1000;
    const bool connected = HostDevice::Get().Network() != Reachability::None;
    self->label->color = connected ? ColorFor(passed) : Color{};
    self->label->text = connected ? fmt::format("延迟: {:.0f}ms", passed) : "未接入互联网";
    After(
        1,
        [self] {
          if (self) self->SendPing();
        },
        self, TimeKind::Real);
  });
}

DESCRIBE(PingDialog, Field(label), Method(SendPing), Method(ChangeIpOrAddress), Method(ChangeDialogPos),
         Method(SetFontSize));

}  // namespace sprout
