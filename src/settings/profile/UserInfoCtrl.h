#pragma once
// The panel for editing the child's profile. Changes go into the page's PendingProfile and are saved later;
// only a photo is uploaded at once.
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

  void Show();  // shows the profile with its unsaved changes
  void ShowName(const std::string& name);

  // Called after a text field was edited. Clearing a field keeps its previous value.
  void OnBabyNameEndEdit();
  void OnPostNameEndEdit();
  void OnPostAddressEndEdit();
  void OnBabyName();  // opens the list of English names; English only

  void OnBabyAvatarBtn();
  void ActionAvatarType(int indes);
  void OnSystemAvatarBtn(std::string avatarUrl);
  void OnCustomAvatarBtn();
  void CustomerAvatarCallback(std::string path);  // receives the chosen photo from the device

  void OnBabySexBtn();
  void OnBabySexConfirm(std::string sex);
  void OnBabySexCloseBtn(std::string picked) { tempSex = std::move(picked); }
  void OnbabyAgeBtn();
  void OnBabyAgeConform(int age);
  void OnCancellation();  // opens the customer service, which is the only way to delete an account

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
  std::string tempSex;  // the gender that is selected but not confirmed yet
};

// Says why a file cannot be used as an avatar; empty if it can. Call it on a worker thread, because it reads
// the whole file.
std::string PhotoFault(const std::string& path);

}  // namespace sprout
