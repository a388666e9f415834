#pragma once
// A parents' page on which the child's profile can be edited. It loads the profile, holds the changes, and
// offers to save them before parents leave the page.
#include <optional>

#include "accounts/AccountClient.h"
#include "settings/page/ParentsPage.h"
#include "settings/profile/PendingProfile.h"

namespace sprout {

class UserInfoCtrl;

struct EditorOptions {
  const SubApp& app;
  AccountClient<UserInfo> (*client)();
  void (*openHome)();
  const char* reportScene;
  const char* reportQuestion = "进入学习报告";
  // The folder with the templates of the dialogs for choosing an age, a picture and so on.
  const char* pickers;
  // Name of the object to which the device sends the chosen photo.
  const char* photoReceiver = "userInfoCtrl";
  const char* unnamed = "小朋友";  // shown instead of the child's name if there is none yet
  // Whether the page begins with the learning settings, even before the profile is loaded.
  bool opensLearningAtOnce = false;
};

class ProfilePage : public ParentsPage {
 public:
  const EditorOptions& editing;
  PendingProfile pending;

  void InitInfo() override;
  void changeLeftName(std::string name);
  void ShowPendingAvatar();
  // Shows the photo that was just uploaded to the URL `address`.
  void TakePhoto(const std::string& address);
  void CustomerAvatarCallback(std::string path);

  bool CheckInfoChanged() const { return info && pending.DiffersFromStored(editing.app); }
  // Saves the profile and then runs `callback`, but not if saving fails.
  void OnSaveUserInfoBtn(Action callback);
  void TestUserInfoCallback();  // called by the page's button for saving
  void OnBack() override { OnGotoMainScene(); }
  void OnGotoMainScene() { Leave(editing.openHome); }
  void OnGotoStudyProgressScene();
  void Start() override;
  void OnDisable() override;

 protected:
  ProfilePage(const PageOptions& options, const EditorOptions& editing)
      : ParentsPage(options), editing(editing) {}
  void Leave(Action go) override;
  virtual void OnProfileMissing();

 private:
  Task LoadProfile();
  void OnProfile(UserInfo loaded);
  void ShowPending();
  LoginState Stored() const { return LoginState(editing.app); }

  // The profile that the server has sent. Nothing can be saved before it has arrived.
  std::optional<UserInfo> info;
  PendingProfile unedited;
  Ref<UserInfoCtrl> editor;
};

}  // namespace sprout
