#pragma once
// Shows developers the response time of a server, measured once a second.
#include "engine/core/Object.h"
#include "engine/text/Text.h"
#include "engine/web/Web.h"

namespace sprout {

class PingDialog : public Component {
 public:
  void SendPing();
  void ChangeIpOrAddress(std::string ip_string);  // measures another server, given by the URL of any page
  void ChangeDialogPos(Box place);                // in pixels from the screen's lower left corner
  void SetFontSize(int value) { label->size = fontSize = value; }
  void Awake() override;

  static Color ColorFor(double milliseconds);

 private:
  DESCRIBED;
  std::string IP;
  void Show(bool answered, double delayTime);
  Ref<Text> label;  // shows the result; if unset, a label in the lower left corner is created
  int fontSize = 25;
  WebCall ping;
  Timer pause;
};

}  // namespace sprout
