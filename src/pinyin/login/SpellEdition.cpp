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

// Tells the device's programming interface for the pinyin sub-app when the application is paused or resumed,
// because the device only tells this component.
struct SpellGmLister : Component {
  void onPause() { SpellMergeManager::getInstance().CallBridge("onPause"); }
  void onResume() { SpellMergeManager::getInstance().CallBridge("onResume"); }
};
DESCRIBE(SpellGmLister, Method(onPause), Method(onResume));

// Tells parents which phone number to use for the login in the literacy edition, and opens its page in the
// store.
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
