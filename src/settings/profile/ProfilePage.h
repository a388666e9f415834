#pragma once
// A parents' page on which the child's profile can be edited. It loads the profile, keeps what the editor
// changes, and offers to save that before every way out.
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
  const char* pickers;                         // the folder of their templates
  const char* photoReceiver = "userInfoCtrl";  // the object to which the device answers
  const char* unnamed = "小朋友";              // in the place of a name that was never given
  bool opensLearningAtOnce = false;            // else when the profile has come
};

class ProfilePage : public ParentsPage {
 public:
  const EditingProfile& editing;
  PendingProfile pending;

  void InitInfo() override;
  void changeLeftName(std::string name);
  void ShowPendingAvatar();
  void TakePhoto(const std::string& address);  // which the back end has just stored
  void CustomerAvatarCallback(std::string path);

  bool CheckInfoChanged() const { return info && pending.DiffersFromStored(editing.app); }
  void OnSaveUserInfoBtn(Action callback);  // which does not run when saving fails
  void TestUserInfoCallback();              // the save button
  void OnBack() override { OnGotoMainScene(); }
  void OnGotoMainScene() { Leave(editing.openHome); }
  void OnGotoStudyProgressScene();
  void Start() override;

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

  std::optional<UserInfo> info;  // none until the back end has answered, and then nothing can be saved
  PendingProfile unedited;
  Ref<UserInfoCtrl> editor;
};

}  // namespace sprout
