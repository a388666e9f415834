#pragma once
// An alert that there is no network. It can have an option "do not show again"; screens must check that
// preference before they show the alert.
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
  std::string settingKey;  // the preference that is set to 1 for "do not show again"
};

}  // namespace sprout
