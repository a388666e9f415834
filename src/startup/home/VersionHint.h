#pragma once
// The dialog that announces a newer version. If the update is required, it cannot be closed.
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

  // Whether the application's version is older than `newest`, which comes from the server.
  static bool IsOld(int newest);

 protected:
  VersionHint(PreferenceKey<int> status, PreferenceKey<std::string> message)
      : status(status), message(message) {}

 private:
  DESCRIBED;
  const PreferenceKey<int> status;
  const PreferenceKey<std::string> message;
  Ref<Text> textTitle;
  Ref<Object> btn1, Btn2;  // buttons for an optional update, and for a required one
};

struct VersionHintChinese : VersionHint {
  VersionHintChinese() : VersionHint(UserDefaultKey::ForceUpdate, UserDefaultKey::UpdateMessage) {}
};

}  // namespace sprout
