#pragma once
// The logins of the knowledge edition's own login scene. Each shows the loading panel; one that succeeds is
// stored and opens the app centre, one that fails says why.
#include <string>

#include "accounts/AccountClient.h"
#include "platform/Singleton.h"

namespace sprout {

class KnowledgeMergeManager : public Singleton<KnowledgeMergeManager> {
 public:
  void OnKnowledgeLogin(
      const std::string& mobile);  // with a number that this device knows; without one as a guest
  void OnKnowledgeOneClickLogin(const std::string& token);
  void OnKnowledgeCaptchaLogin(const std::string& mobile, const std::string& captcha);
  void OnFenwistorLogin(const std::string& snsInfo);
  void OnCorbalentLogin(const std::string& snsInfo);

  static void LoginSuccess(const KnowledgeUserInfo& userInfo);
  static void OpenCentre();
  static Task GetSetting(Action actionCallback = {});

 private:
  static LoginCallback<KnowledgeUserInfo> Begin(std::string mobile = {});  // gives what takes the answer
};

}  // namespace sprout
