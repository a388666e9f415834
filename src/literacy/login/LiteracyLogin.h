#pragma once
// Logs the literacy back end in from elsewhere than the login screen, with an account that is known already,
// and goes through the same checks and refreshes. ChineseMergeManager enters literacy; the other one serves
// the tablet of a partner, which wants to hear how it went.
#include <functional>
#include <optional>
#include <string>

#include "accounts/AccountClient.h"

namespace sprout {

class ChineseMergeManager {
 public:
  static ChineseMergeManager& getInstance();
  virtual ~ChineseMergeManager() = default;

  // As a guest when there is no phone number.
  virtual void OnChineseLogin(std::string mobile);
  void Start(CheckLoginData login);

 protected:
  using Login = LoginResult<UserInfo>;
  virtual bool HasPartnerAccount() const;
  virtual void Accept(const UserInfo& user);  // a login that succeeded is stored
  virtual void LoginFailed(const std::string& message);
  virtual void OnQueueQuit(const std::string& message);
  virtual void OnSuccessQueueQuit(const std::string& message) { OnQueueQuit(message); }
  virtual void OnSuccessQueueComplete();
  void ShowFailure(const std::string& message);

  Action wayOut;  // when the message of a failure is closed

 private:
  void LoginWithPartnerAccount();
  void OnQueueComplete();  // the checks are passed
};

class ChineseMergeManagerKdv : public ChineseMergeManager {
 public:
  static ChineseMergeManagerKdv& getInstance();
  // Whether the account may be used on this device. Other failures are shown to the child instead.
  using Callback = std::function<void(bool ok)>;

  void OnChineseLogin(std::string mobile) override;
  void OnChineseLogin(std::string mobile, Callback callback);
  void OnChineseLoginKdv(std::string mobile, Callback callback);  // changes no scene
  void OnMobileLoginKdv(std::string mobile, Callback callback);   // goes on to the home or a partner's page
  void OnMobileKdvByCaptcha(std::string mobile, std::string captcha, Callback callback);
  void StartByKdv(const UserInfo& user, Action failed = {});  // that account was just logged in
  // For the login that has just begun, on a screen without buttons: where a failure leads after its message.
  void SetWayOut(Action leave) { wayOut = std::move(leave); }

 private:
  enum class Then { OpenLiteracy, OpenHome, OnlyTell };
  void Begin(Then next, Callback callback);
  bool HasPartnerAccount() const override;
  void Accept(const UserInfo& user) override;
  void LoginFailed(const std::string& message) override;
  void OnQueueQuit(const std::string& message) override;
  void OnSuccessQueueQuit(const std::string& message) override;
  void OnSuccessQueueComplete() override;
  void Tell(bool ok);

  // The end of the present run: the caller is only told; the home opens instead of literacy.
  bool isKdvMainGetTooMany = false, isKdvMobileLogin = false;
  Callback actionCallBack;
};

// Opens the page that a partner's tablet asks for; src/startup hands it over in its Install().
inline std::function<void()> openPartnerPage;

}  // namespace sprout
