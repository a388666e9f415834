#pragma once
// An alert about a missing network. It can have an option "do not show again", which is stored as a
// preference. Screens must check this preference before they show the alert.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"

namespace sprout {

class NetworkAlertBehaviour : public Component {
 public:
  void ShowAlert(std::string msg, std::string alertSettingKey, Action actionConfirm, std::string audio,
                 TextAnchor textAlign, std::string confirmTitle, std::string title);
  void ClickNoAlert();
  void OnClickConfirm();
  bool IsShowMsgBox() const { return isShowMsgBox; }

 private:
  DESCRIBED;
  Ref<Object> btnNoAlertSetting, noAlertSelected;
  Ref<AudioSource> audioSource;
  Ref<Text> textTitle, textMsg, textConfirm;
  bool isShowMsgBox = false;
  Action confirmAciton;
  std::string settingKey;  // the preference that stores the option "do not show again"; 1 if it was chosen
};

}  // namespace sprout
