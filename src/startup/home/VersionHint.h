#pragma once
// The dialog that informs users that a newer version of the application is available. If they must update,
// the dialog can't be closed.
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

  // Whether the installed version is older than version `newest`, which the server has named.
  static bool IsOld(int newest);

 protected:
  VersionHint(PreferenceKey<int> status, PreferenceKey<std::string> message)
      : status(status), message(message) {}

 private:
  DESCRIBED;
  const PreferenceKey<int> status;
  const PreferenceKey<std::string> message;
  Ref<Text> textTitle;
  // The buttons: the first for an update that users may skip, the second for one that they must install.
  Ref<Object> btn1, Btn2;
};

struct VersionHintChinese : VersionHint {
  VersionHintChinese() : VersionHint(UserDefaultKey::ForceUpdate, UserDefaultKey::UpdateMessage) {}
};

}  // namespace sprout
