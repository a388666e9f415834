#pragma once
// The account page of the math settings. It opens pickers and the real-name form beside itself, and leaves
// what is chosen with its parent, the settings screen, which saves it. Its object is named "userInfoCtrl":
// the device answers to that name.
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"

namespace sprout {

// The base of the settings screen: what has been chosen and not yet saved.
class MathPendingProfile : public Component {
 public:
  Ref<Image> avatarImage;
  std::string tempAvatar;
  bool tempIsSystemAvatar = false;
  int tempAge = 0;
};

// The base of the pickers of avatar, sex and age. Each destroys itself when it is done.
class MathProfilePicker : public Component {
 public:
  Action onClose, onCustomAvatar;
  std::function<void(std::string avatarUrl, Asset<Picture>)> onSystemAvatar;
  std::function<void(int)> onConfirm;
  Ref<AudioSource> audioPlayer;
  // They are set before Start, in which the avatar picker asks for its list.
};

class MathUserInfoCtrl : public Component {
 public:
  Ref<Text> userId, channelId;  // filled by the settings screen

  void OnCancellation();
  void OnBabyAvatarBtn();
  void OnSystemAvatarBtn(std::string avatarUrl, Asset<Picture> sprite);
  void OnCustomAvatarBtn();
  void CustomerAvatarCallback(std::string path);
  void OnBabySexBtn();
  void OnbabyAgeBtn();
  void OnBabyAgeConform(int age);
  void OnRealNameBtn();
  void OnRealNameCallBack();
  void Awake() override;

 private:
  DESCRIBED;
  MathProfilePicker* OpenPicker(const std::string& name);  // none when the build lacks it
  void HidePanel() { panel->SetActive(false); }
  void StageAvatar(std::string address, const Asset<Picture>& picture);

  Ref<Image> babyavatarRight;
  Ref<Button> realNameBtn;
  Ref<AudioSource> audioPlayer;
  Ref<Object> panel;  // dims the page behind a picker
  Ref<MathPendingProfile> uisettingManager;
};

}  // namespace sprout
