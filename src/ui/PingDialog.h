#pragma once
// Shows developers the response time of a server, measured once a second.
#include "engine/core/Object.h"
#include "engine/text/Text.h"
#include "engine/web/Web.h"

namespace sprout {

class PingDialog : public Component {
 public:
  void SendPing();
  // Changes the server that is measured; any URL on that server will do.
  void ChangeIpOrAddress(std::string ip_string);
  // Moves the dialog; `place` is in pixels from the lower left corner of the screen.
  void ChangeDialogPos(Box place);
  void SetFontSize(int value) { label->size = fontSize = value; }
  void Awake() override;

  static Color ColorFor(double milliseconds);

 private:
  DESCRIBED;
  std::string IP;
  void Show(bool answered, double delayTime);
  // The label that shows the response time. If it isn't set, a new label is created in the lower left corner.
  Ref<Text> label;
  int fontSize = 25;
  WebCall ping;
  Timer pause;
};

}  // namespace sprout
