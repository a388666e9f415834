#pragma once
// Logs in to the literacy back end without a login screen if the account is already known, and then opens the
// literacy sub-app. ChineseMergeManagerKdv is for tablets whose manufacturer has its own accounts, and
// reports the result to its caller.
#include <functional>
#include <optional>
#include <string>

#include "accounts/AccountClient.h"

namespace sprout {

class ChineseMergeManager {
 public:
  static ChineseMergeManager& getInstance();
  virtual ~ChineseMergeManager() = default;

  // Logs in with a phone number, or as a guest if `mobile` is empty.
  virtual void OnChineseLogin(std::string mobile);
  void Start(CheckLoginData login);

 protected:
  using Login = LoginResult<UserInfo>;
  virtual bool HasPartnerAccount() const;
  virtual void Accept(const UserInfo& user);  // saves the account after a successful login
  virtual void LoginFailed(const std::string& message);
  virtual void OnQueueQuit(const std::string& message);
  virtual void OnSuccessQueueQuit(const std::string& message) { OnQueueQuit(message); }
  virtual void OnSuccessQueueComplete();
  void ShowFailure(const std::string& message);

  Action wayOut;  // called when the user closes the message about a failed login

 private:
  void LoginWithPartnerAccount();
  void OnQueueComplete();  // called when all checks after the login have succeeded
};

class ChineseMergeManagerKdv : public ChineseMergeManager {
 public:
  static ChineseMergeManagerKdv& getInstance();
  // A callback that receives whether the account may be used on this device. Most other errors are only shown
  // as messages.
  using Callback = std::function<void(bool ok)>;

  void OnChineseLogin(std::string mobile) override;
  void OnChineseLogin(std::string mobile, Callback callback);
  // Logs in and only reports the result; no other scene opens.
  void OnChineseLoginKdv(std::string mobile, Callback callback);
  // Logs in. Then opens the app centre, or the page that the tablet's system asks for.
  void OnMobileLoginKdv(std::string mobile, Callback callback);
  void OnMobileKdvByCaptcha(std::string mobile, std::string captcha, Callback callback);
  // Continues after a login with the account of the tablet's manufacturer: does the same checks and updates
  // as the login screen, and then opens the literacy sub-app.
  void StartByKdv(const UserInfo& user, Action failed = {});
  // Sets what happens when the user closes the message about a failed login. Screens without buttons need
  // this, because the user couldn't leave them otherwise. Only valid for the current login.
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

  // What follows the current login: if `isKdvMainGetTooMany` is true, only a call of `actionCallBack`; if
  // `isKdvMobileLogin` is true, the app centre opens instead of the literacy sub-app.
  bool isKdvMainGetTooMany = false, isKdvMobileLogin = false;
  Callback actionCallBack;
};

// Opens the page of the application that the tablet's system asks for. The code in src/startup sets this
// function.
inline std::function<void()> openPartnerPage;

}  // namespace sprout
