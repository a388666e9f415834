/*
 * Fills the alert, plays its recording and keeps the "do not show again" option in step with its
 * preference. ShowAlert stores the key that ClickNoAlert later toggles, so it has to be called
 * first.
 */
#include "ui/NetworkAlert.h"

#include "engine/files/Preferences.h"
#include "engine/text/TextAnchorNames.h"
#include "ui/AudioHelper.h"

namespace sprout {

void NetworkAlertBehaviour::ShowAlert(std::string msg, std::string alertSettingKey, Action actionConfirm,
                                      std::string audio, TextAnchor textAlign, std::string confirmTitle,
                                      std::string title) {
  textMsg->text = std::move(msg);
  textMsg->anchor = textAlign;
  textTitle->text = title.empty() ? "提示" : std::move(title);
  // An empty title keeps the caption of the template.
  if (!confirmTitle.empty()) textConfirm->text = std::move(confirmTitle);
  confirmAciton = std::move(actionConfirm);
  isShowMsgBox = true;

  settingKey = std::move(alertSettingKey);
  // Without a key there is nowhere to store the choice, so the option is hidden. With one, it
  // starts selected and 1 is stored at once, even if the user never touches it.
  btnNoAlertSetting->SetActive(!settingKey.empty());
  noAlertSelected->SetActive(!settingKey.empty());
  if (!settingKey.empty()) Preferences::Set(settingKey, 1);

  AudioHelper::PlayAudio(audioSource, audio.empty() ? "Common/network" : audio);
}

void NetworkAlertBehaviour::ClickNoAlert() {
  int before = Preferences::GetInt(settingKey);
  LogInfo("ClickNoAlert settingVaue={}", before);
  // Toggles the preference: 1 becomes 0, and any other value becomes 1.
  Preferences::Set(settingKey, before == 1 ? 0 : 1);
  noAlertSelected->SetActive(before != 1);
}

void NetworkAlertBehaviour::OnClickConfirm() {
  object->SetActive(isShowMsgBox = false);
  if (confirmAciton) confirmAciton();
  // Comes last, because the action is a member of this component.
  Destroy(object);
}

DESCRIBE(NetworkAlertBehaviour, Field(btnNoAlertSetting), Field(noAlertSelected), Field(audioSource),
         Field(textTitle), Field(textMsg), Field(textConfirm), Method(ShowAlert), Method(ClickNoAlert),
         Method(OnClickConfirm), Method(IsShowMsgBox));

}  // namespace sprout
