#pragma once
// The panel on which the child's profile is edited. Every change goes into its page's pending profile; only a
// photo is sent at once.
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextInput.h"

namespace sprout {

class ProfilePage;
struct PendingProfile;

class UserInfoCtrl : public Component {
 public:
  Ref<ProfilePage> uisettingManager;
  Ref<Image> babyavatarRight;

  void Show();  // the pending profile
  void ShowName(const std::string& name);

  // An emptied field keeps its former value.
  void OnBabyNameEndEdit();
  void OnPostNameEndEdit();
  void OnPostAddressEndEdit();
  void OnBabyName();  // in English the name is chosen from a list

  void OnBabyAvatarBtn();
  void ActionAvatarType(int indes);
  void OnSystemAvatarBtn(std::string avatarUrl);
  void OnCustomAvatarBtn();
  void CustomerAvatarCallback(std::string path);  // the device's answer

  void OnBabySexBtn();
  void OnBabySexConfirm(std::string sex);
  void OnBabySexCloseBtn(std::string picked) { tempSex = std::move(picked); }
  void OnbabyAgeBtn();
  void OnBabyAgeConform(int age);
  void OnCancellation();  // an account is closed by the customer service

 private:
  DESCRIBED;
  PendingProfile& Pending() const;
  template <class Picker>
  Picker* Open(const char* name);
  Task UploadPhoto(std::string path);

  Ref<Text> babyname, babySex, babyage;
  Ref<TextInput> BabyNameInput, PostNameInput, PostAddressInput;
  Ref<AudioSource> audioPlayer;
  Ref<Object> avatarPicker;
  std::string tempSex;  // chosen, but not confirmed
};

// Why the file cannot be an avatar; empty when it can. It reads the whole file: for workers.
std::string PhotoFault(const std::string& path);

}  // namespace sprout
