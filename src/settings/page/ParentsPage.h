#pragma once
// The parents' page of the app centre and of all sub-apps except pinyin. It has a menu and the account's
// data. Parents can verify their real name, bind a phone number to a guest account and log out. `PageOptions`
// says how the pages of the sub-apps differ.
#include "platform/PreferenceKeys.h"
#include "platform/SubApp.h"
#include "settings/page/ParentsFrame.h"

namespace sprout {

class LearningSettingCtrl;

struct PageOptions {
  enum class Question { Dialog, ConfirmBox };

  std::string (*mobile)();  // returns the account's phone number; empty for guests
  Question exitQuestion = Question::ConfirmBox;
  bool offersLastAccount = false;  // whether the login screen offers the last account again after a logout
  bool asksGuestsToBind = true;    // whether guests are asked to bind a phone number before they log out
  bool showsAccountLine = true;
  // Whether a tablet with accounts of its manufacturer opens that manufacturer's page to bind a phone number.
  bool bindsOnPartnerPage = true;
  const char* binding = "Prefabs/Vip/BindngPhone";
  const char* realNameForm = "Prefabs/RealName/realNamePrefabs";
  PreferenceKey<int> realNameKey = UserDefaultKey::NeedRealNameIndex;
  // The template of the dialog with the user agreement and similar texts.
  const char* privacyCentre = "Prefabs/Setting/protocolCenter";
  const char* channelPrefix = "QD : ";
};

class ParentsPage : public Component {
 public:
  virtual void InitInfo();  // loads the account's data; called again when a phone number was bound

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
  void ExitDialogBtn(int type);  // answers the question before a logout: 1 logs out, any other `type` doesn't
  void ShowTouristChoice();
  void TouristChoiceConfirm() { ShowBindPhone(); }
  virtual void ShowBindPhone();

  void Awake() override;
  void Start() override;

 protected:
  DESCRIBED;
  explicit ParentsPage(const PageOptions& options) : options(options) {}
  // Runs `go`, which leaves the page. Pages with unsaved changes override this and first ask whether to save
  // them.
  virtual void Leave(Action go) { go(); }
  void StoreRealName(int real_verify);
  void ShowAccountLine();
  bool IsGuest() const;

  const PageOptions& options;
  Ref<ParentsFrame> frame;
  // The panel with the learning settings; null in the app centre, which has none.
  Ref<LearningSettingCtrl> learning;
  Ref<Text> userId, channelId;

 private:
  void ShowExitCaption();
  void LogOut();
  Ref<RealNameRow> btnRealName;
};

}  // namespace sprout
