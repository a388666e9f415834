#pragma once
// Tells that there is no network. Screens that can do without can offer to say so only once: they ask the
// preference themselves before they want the alert.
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
  std::string settingKey;  // 1: don't show it again
};

}  // namespace sprout
