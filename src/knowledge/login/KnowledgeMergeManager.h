#pragma once
// The logins on the knowledge edition's login scene. Each one shows the loading box. A successful login is
// saved and opens the app centre; a failed one shows a message.
#include <string>

#include "accounts/AccountClient.h"
#include "platform/Singleton.h"

namespace sprout {

class KnowledgeMergeManager : public Singleton<KnowledgeMergeManager> {
 public:
  void OnKnowledgeLogin(
      // logs in with a phone number that was used on this device, or as a guest if `mobile` is empty
      const std::string& mobile);
  void OnKnowledgeOneClickLogin(const std::string& token);
  void OnKnowledgeCaptchaLogin(const std::string& mobile, const std::string& captcha);
  void OnFenwistorLogin(const std::string& snsInfo);
  void OnCorbalentLogin(const std::string& snsInfo);

  static void LoginSuccess(const KnowledgeUserInfo& userInfo);
  static void OpenCentre();
  static Task GetSetting(Action actionCallback = {});

 private:
  // shows the loading box and returns the callback for the server's reply
  static LoginCallback<KnowledgeUserInfo> Begin(std::string mobile = {});
};

}  // namespace sprout
