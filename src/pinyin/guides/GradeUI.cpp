/*
 * Shows one of two panels, depending on `isComplete`, and on a tap opens the app's store page.
 */
#include "pinyin/guides/GradeUI.h"

#include "engine/device/HostDevice.h"
#include "platform/ExternalLinks.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

void GradeUI::Start() {
  AppConstSpell::UserDefault_GotoGrade.Set("");
  grade->SetActive(!isComplete);
  gradeComplete->SetActive(isComplete);
}

void GradeUI::OnClickGrade() {
  object->SetActive(false);
  // The time and the flag are stored before the store opens; the next Start clears the time but
  // keeps the flag.
  AppConstSpell::UserDefault_GotoGrade.Set(Clock::Text(Clock::Unix(), "%Y-%m-%d %H:%M:%S"));
  AppConstSpell::UserDefault_IsGrade.Set(1);
  ApplicationUtil::GoAppStore(HostDevice::Get().Package(), {});
}

DESCRIBE(GradeUI, Field(isComplete), Field(grade), Field(gradeComplete), Method(OnClickGrade),
         Method(OnClickGradeClose), Method(OnClickCompleteClose));

}  // namespace sprout
