// Found only in the edition that is installed as pinyin.
#include "accounts/Membership.h"
#include "engine/device/HostDevice.h"
#include "pinyin/SpellMergeManager.h"
#include "platform/PhoneNumbers.h"

namespace sprout {

class SpellMergeLanch : public Component {
  void Start() override { SpellMergeManager::getInstance().SpellGmInit(); }
};
DESCRIBE(SpellMergeLanch);

// Hands the pause and resume that a device sends to its object on to the bridge.
struct SpellGmLister : Component {
  void onPause() { SpellMergeManager::getInstance().CallBridge("onPause"); }
  void onResume() { SpellMergeManager::getInstance().CallBridge("onResume"); }
};
DESCRIBE(SpellGmLister, Method(onPause), Method(onResume));

// Says with which number to log in to the literacy application, and leads to it in the store.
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
