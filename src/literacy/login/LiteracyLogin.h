#pragma once
// Logs in to the literacy back end with a known account, outside the login screen. Runs the same checks and
// updates as that screen. ChineseMergeManager then opens literacy; ChineseMergeManagerKdv serves a partner
// tablet and reports the result to its caller.
#include <functional>
#include <optional>
#include <string>

#include "accounts/AccountClient.h"

namespace sprout {

class ChineseMergeManager {
 public:
  static ChineseMergeManager& getInstance();
  virtual ~ChineseMergeManager() = default;

  // Logs in as a guest if `mobile` is empty.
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

  Action wayOut;  // called when the message about a failed login is closed

 private:
  void LoginWithPartnerAccount();
  void OnQueueComplete();  // called when all checks after the login are passed
};

class ChineseMergeManagerKdv : public ChineseMergeManager {
 public:
  static ChineseMergeManagerKdv& getInstance();
  // Receives whether the account may be used on this device. Other errors are only shown as messages.
  using Callback = std::function<void(bool ok)>;

  void OnChineseLogin(std::string mobile) override;
  void OnChineseLogin(std::string mobile, Callback callback);
  void OnChineseLoginKdv(std::string mobile, Callback callback);  // logs in without opening another scene
  // then opens the home or the page that the partner asks for
  void OnMobileLoginKdv(std::string mobile, Callback callback);
  void OnMobileKdvByCaptcha(std::string mobile, std::string captcha, Callback callback);
  // continues after the partner's account was logged in
  void StartByKdv(const UserInfo& user, Action failed = {});
  // Sets what happens when the message about a failed login is closed. Needed on screens without buttons,
  // and valid for the current login only.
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

  // What follows the current login: the first flag means that only the caller is told, the second that the
  // home opens instead of literacy.
  bool isKdvMainGetTooMany = false, isKdvMobileLogin = false;
  Callback actionCallBack;
};

// Opens the page that a partner tablet asks for. src/startup sets this function.
inline std::function<void()> openPartnerPage;

}  // namespace sprout
