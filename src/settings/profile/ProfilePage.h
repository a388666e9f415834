#pragma once
// A parents' page with an editor for the child's profile. It loads the profile, holds the unsaved changes,
// and offers to save them before the page is left.
#include <optional>

#include "accounts/AccountClient.h"
#include "settings/page/ParentsPage.h"
#include "settings/profile/PendingProfile.h"

namespace sprout {

class UserInfoCtrl;

struct EditingProfile {
  const SubApp& app;
  AccountClient<UserInfo> (*client)();
  void (*openHome)();
  const char* reportScene;
  const char* reportQuestion = "进入学习报告";
  const char* pickers;                         // folder with the templates of the choosers
  const char* photoReceiver = "userInfoCtrl";  // object that receives the chosen photo from the device
  const char* unnamed = "小朋友";              // shown if the child has no name yet
  bool opensLearningAtOnce = false;            // opens the learning panel before the profile is loaded
};

class ProfilePage : public ParentsPage {
 public:
  const EditingProfile& editing;
  PendingProfile pending;

  void InitInfo() override;
  void changeLeftName(std::string name);
  void ShowPendingAvatar();
  void TakePhoto(const std::string& address);  // shows a photo that was just uploaded to this address
  void CustomerAvatarCallback(std::string path);

  bool CheckInfoChanged() const { return info && pending.DiffersFromStored(editing.app); }
  void OnSaveUserInfoBtn(Action callback);  // `callback` is not called if saving fails
  void TestUserInfoCallback();              // called by the save button
  void OnBack() override { OnGotoMainScene(); }
  void OnGotoMainScene() { Leave(editing.openHome); }
  void OnGotoStudyProgressScene();
  void Start() override;
  void OnDisable() override;

 protected:
  ProfilePage(const PageProfile& profile, const EditingProfile& editing)
      : ParentsPage(profile), editing(editing) {}
  void Leave(Action go) override;
  virtual void OnProfileMissing();

 private:
  Task LoadProfile();
  void OnProfile(UserInfo loaded);
  void ShowPending();
  LoginState Stored() const { return LoginState(editing.app); }

  std::optional<UserInfo> info;  // empty until the profile is loaded; until then nothing can be saved
  PendingProfile unedited;
  Ref<UserInfoCtrl> editor;
};

}  // namespace sprout
