#pragma once
// The parents' page of the app centre and of all sub-apps but pinyin: its menu, the account's lines, the
// real-name form, the guest's binding and the log-out. By what the pages differ is a PageProfile, and how
// each loads its account (Pages.cpp).
#include "platform/PreferenceKeys.h"
#include "platform/SubApp.h"
#include "settings/page/ParentsFrame.h"

namespace sprout {

class LearningSettingCtrl;

struct PageProfile {
  enum class Question { Dialog, ConfirmBox };

  std::string (*mobile)();  // of the login state that decides who is a guest
  Question exitQuestion = Question::ConfirmBox;
  bool offersLastAccount = false;  // the login screen does, after a log-out
  bool asksGuestsToBind = true;    // instead of logging them out
  bool showsAccountLine = true;
  bool bindsOnPartnerPage = true;  // on a partner's tablet
  const char* binding = "Prefabs/Vip/BindngPhone";
  const char* realNameForm = "Prefabs/RealName/realNamePrefabs";
  PreferenceKey<int> realNameKey = UserDefaultKey::NeedRealNameIndex;
  const char* privacyCentre = "Prefabs/Setting/protocolCenter";  // of the account panel
  const char* channelPrefix = "QD : ";
};

class ParentsPage : public Component {
 public:
  virtual void InitInfo();  // loads the account; again after a binding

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
  void ExitDialogBtn(int type);  // 1 logs out
  void ShowTouristChoice();
  void TouristChoiceConfirm() { ShowBindPhone(); }
  virtual void ShowBindPhone();

  void Awake() override;
  void Start() override;

 protected:
  DESCRIBED;
  explicit ParentsPage(const PageProfile& profile) : profile(profile) {}
  virtual void Leave(Action go) { go(); }  // a page with something to save asks first
  void StoreRealName(int real_verify);
  void ShowAccountLine();
  bool IsGuest() const;

  const PageProfile& profile;
  Ref<ParentsFrame> frame;
  Ref<LearningSettingCtrl> learning;  // the app centre has none
  Ref<Text> userId, channelId;

 private:
  void ShowExitCaption();
  void LogOut();
  Ref<RealNameRow> btnRealName;
};

}  // namespace sprout
