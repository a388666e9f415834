#pragma once
// The logins of the edition built around the knowledge courses. After a successful login the account is saved
// and the app centre opens; after a failed one a message is shown.
#include <string>

#include "accounts/AccountClient.h"
#include "engine/core/Object.h"
#include "platform/Singleton.h"

namespace sprout {

class KnowledgeMergeManager : public Singleton<KnowledgeMergeManager> {
 public:
  // Logs in with a phone number that was used on this device before, or as a guest if `mobile` is empty.
  void OnKnowledgeLogin(const std::string& mobile);
  // Logs in as a guest. If the back end has refused the stored account, this is a new guest.
  void OnKnowledgeGuestLogin();
  void OnKnowledgeOneClickLogin(const std::string& token);
  void OnKnowledgeCaptchaLogin(const std::string& mobile, const std::string& captcha, Ref<Object> form);
  void OnFenwistorLogin(const std::string& snsInfo);
  void OnCorbalentLogin(const std::string& snsInfo);

  static void LoginSuccess(const KnowledgeUserInfo& userInfo);
  static Task GetSetting(Action actionCallback = {});

 private:
  static void OpenCentre();  // loads the settings, then opens the app centre
  static void LoadCentre();
  // shows the loading box, and returns the callback that handles the server's reply to the login
  static LoginCallback<KnowledgeUserInfo> Begin(std::string mobile = {});
};

}  // namespace sprout
