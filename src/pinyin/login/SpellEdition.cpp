// Components that only the edition built around the pinyin sub-app uses.
#include "accounts/Membership.h"
#include "engine/device/HostDevice.h"
#include "pinyin/SpellMergeManager.h"
#include "platform/PhoneNumbers.h"

namespace sprout {

class SpellMergeLanch : public Component {
  void Start() override { SpellMergeManager::getInstance().SpellGmInit(); }
};
DESCRIBE(SpellMergeLanch);

// Receives the device's messages that the application was paused or resumed, and passes them on to the
// device's functions for the pinyin sub-app.
struct SpellGmLister : Component {
  void onPause() { SpellMergeManager::getInstance().CallBridge("onPause"); }
  void onResume() { SpellMergeManager::getInstance().CallBridge("onResume"); }
};
DESCRIBE(SpellGmLister, Method(onPause), Method(onResume));

// Tells parents with which phone number to log in to the literacy edition, which is a separate application,
// and opens its page in the app store.
class SpellPhoneHint : public Component {
 public:
  void Awake() override {
    textContent->text = ApplicationUtil::ReturnPhoneNO(CommonMembership::Mobile()) + "登录";
  }

  void GoInstall() {
    HostDevice::TellAndroid("GoToScore", {std::string(SubApps::Chinese.package), ""});
    Destroy(object);
  }
  void OnClickCloseBtn() { Destroy(object); }

 private:
  DESCRIBED;
  Ref<Text> textContent;
};
DESCRIBE(SpellPhoneHint, Field(textContent), Method(GoInstall), Method(OnClickCloseBtn));

}  // namespace sprout
