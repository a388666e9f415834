#pragma once
// The parents' page of the app centre and of all sub-apps except pinyin, with its menu, the account's data,
// the real-name form, phone binding for guests and the logout. `PageProfile` holds the differences between
// these pages.
#include "platform/PreferenceKeys.h"
#include "platform/SubApp.h"
#include "settings/page/ParentsFrame.h"

namespace sprout {

class LearningSettingCtrl;

struct PageProfile {
  enum class Question { Dialog, ConfirmBox };

  std::string (*mobile)();  // the account's phone number; empty for guests
  Question exitQuestion = Question::ConfirmBox;
  bool offersLastAccount = false;  // after a logout, the login screen offers the last account
  bool asksGuestsToBind = true;    // guests who log out are asked to bind a phone number first
  bool showsAccountLine = true;
  bool bindsOnPartnerPage = true;  // on partner tablets, the partner's own page binds the number
  const char* binding = "Prefabs/Vip/BindngPhone";
  const char* realNameForm = "Prefabs/RealName/realNamePrefabs";
  PreferenceKey<int> realNameKey = UserDefaultKey::NeedRealNameIndex;
  const char* privacyCentre = "Prefabs/Setting/protocolCenter";  // template of the dialog with the agreements
  const char* channelPrefix = "QD : ";
};

class ParentsPage : public Component {
 public:
  virtual void InitInfo();  // loads the account; called again after a binding

  void OnUserinfoBtn() { frame->Show(ParentsPanel::Account); }
  void OnLearningSettingBtn();
  void OnCustomerServiceBtn() { frame->Show(ParentsPanel::Service); }
  void OnCallCustomerServiceBtn();
  void OnCustomerServiceBtn2() { OnCallCustomerServiceBtn(); }
  void OnDeleteUserInfoBtn() { OnCallCustomerServiceBtn(); }
  void OnProtocolCenter();
  void OnXinxiOrSdkUrl(int type);
  void OnRealNameBtn();
  void OnRealNameCallBack();

  virtual void OnBack() = 0;
  void OnExitBtn();
  void ExitDialogBtn(int type);  // logs out if `type` is 1, otherwise stays logged in
  void ShowTouristChoice();
  void TouristChoiceConfirm() { ShowBindPhone(); }
  virtual void ShowBindPhone();

  void Awake() override;
  void Start() override;

 protected:
  DESCRIBED;
  explicit ParentsPage(const PageProfile& profile) : profile(profile) {}
  virtual void Leave(Action go) { go(); }  // pages with unsaved changes override this to ask first
  void StoreRealName(int real_verify);
  void ShowAccountLine();
  bool IsGuest() const;

  const PageProfile& profile;
  Ref<ParentsFrame> frame;
  Ref<LearningSettingCtrl> learning;  // null in the app centre, which has no learning settings
  Ref<Text> userId, channelId;

 private:
  void ShowExitCaption();
  void LogOut();
  Ref<RealNameRow> btnRealName;
};

}  // namespace sprout
