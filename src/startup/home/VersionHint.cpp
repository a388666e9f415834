/*
 * Fills the update dialog from the preferences its constructor chose, and compares versions for
 * the screens that open it.
 */
#include "startup/home/VersionHint.h"

#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"
#include "platform/SubApp.h"

namespace sprout {

void VersionHint::Awake() {
  // An empty message keeps the text that the dialog already has.
  if (std::string text = message.Get(); !text.empty()) textTitle->text = text;
  bool isNeeded = status.Get() == 1;
  btn1->SetActive(!isNeeded);
  Btn2->SetActive(isNeeded);
}

// Compares versions as whole numbers without dots: "2.3.1" becomes 231, which is older than 240
// but not older than 231. `newest` must be written in the same way.
bool VersionHint::IsOld(int newest) {
  std::string version = HostDevice::Get().Version();
  std::erase(version, '.');
  return DataConverter::ToInt(version) < newest;
}

void VersionHint::JumpAppStore() {
  HostDevice::TellAndroid("JumpAppStore",
                          {std::string(SubApps::Chinese.package), AppConst::ChinesLoadUrl.Text()});
}
void VersionHint::OnClickClose() { Destroy(object); }

DESCRIBE(VersionHint, Field(textTitle), Field(btn1), Field(Btn2), Method(JumpAppStore), Method(OnClickClose));
DESCRIBE(VersionHintChinese, Base(VersionHint));

}  // namespace sprout
