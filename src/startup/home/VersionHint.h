#pragma once
// Tells that there is a newer version; when it is needed, the dialog has no way past it.
#include "engine/core/Object.h"
#include "engine/text/Text.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

class VersionHint : public Component {
 public:
  VersionHint() : VersionHint(UserDefaultKey::kdvUpdateStatus, UserDefaultKey::kdvUpdateMessage) {}
  void JumpAppStore();
  void OnClickClose();
  void Awake() override;

  // Whether the application is older than the number that the server has told.
  static bool IsOld(int newest);

 protected:
  VersionHint(PreferenceKey<int> status, PreferenceKey<std::string> message)
      : status(status), message(message) {}

 private:
  DESCRIBED;
  const PreferenceKey<int> status;
  const PreferenceKey<std::string> message;
  Ref<Text> textTitle;
  Ref<Object> btn1, Btn2;  // the buttons when one may wait, and when not
};

struct VersionHintChinese : VersionHint {
  VersionHintChinese() : VersionHint(UserDefaultKey::ForceUpdate, UserDefaultKey::UpdateMessage) {}
};

}  // namespace sprout
