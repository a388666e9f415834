#pragma once
// Shows developers how long the way to a server takes, once a second.
#include "engine/core/Object.h"
#include "engine/text/Text.h"
#include "engine/web/Web.h"

namespace sprout {

class PingDialog : public Component {
 public:
  void SendPing();
  void ChangeIpOrAddress(std::string ip_string);  // another server, by the address of any of its pages
  void ChangeDialogPos(Box place);                // pixels of the screen, from its lower left corner
  void SetFontSize(int value) { label->size = fontSize = value; }
  void Awake() override;

  static Color ColorFor(double milliseconds);

 private:
  DESCRIBED;
  std::string IP;
  void Show(bool answered, double delayTime);
  Ref<Text> label;  // none: one of its own, in the lower left corner
  int fontSize = 25;
  WebCall ping;
  Timer pause;
};

}  // namespace sprout
