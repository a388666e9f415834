#pragma once
// The panel on which parents edit the child's profile. The changes are kept in the page's PendingProfile and
// saved later. Only a new photo is uploaded at once.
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

  void Show();  // shows the child's profile, including unsaved changes
  void ShowName(const std::string& name);

  // The following functions are called when the user has edited a text field. If the field was emptied, the
  // old text stays in force.
  void OnBabyNameEndEdit();
  void OnPostNameEndEdit();
  void OnPostAddressEndEdit();
  void OnBabyName();  // opens the list of English names, which only the English sub-app has

  void OnBabyAvatarBtn();
  void ActionAvatarType(int indes);
  void OnSystemAvatarBtn(std::string avatarUrl);
  void OnCustomAvatarBtn();
  void CustomerAvatarCallback(std::string path);  // called by the device with the path of the chosen photo

  void OnBabySexBtn();
  void OnBabySexConfirm(std::string sex);
  void OnBabySexCloseBtn(std::string picked) { tempSex = std::move(picked); }
  void OnbabyAgeBtn();
  void OnBabyAgeConform(int age);
  // Opens the web page of the customer service, since only there an account can be deleted.
  void OnCancellation();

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
  std::string tempSex;  // the gender that was tapped but not confirmed yet
};

// Says why a file can't be used as a profile picture; returns an empty text if it can. Call it on a worker
// thread, because it reads the whole file.
std::string PhotoFault(const std::string& path);

}  // namespace sprout
