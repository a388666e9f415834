/*
 * Picks the interface that shows the messages of the test papers, and returns to the exam list
 * when a paper can't be shown.
 */
#include "assessments/paper/PaperHost.h"

#include "platform/AndroidHelper.h"
#include "platform/SubAppBehaviour.h"
#include "ui/GameManager.h"

namespace sprout {

GlobalUi& PaperHost::Ui() {
  GlobalUi* own = BehaviourOf(AppType::Spell).OwnUi();
  return own ? *own : GameManager::Instance();
}

void PaperHost::RefusePaper() {
  Ui().ShowMsg("未获取到试卷信息", [] {
    Ui().HideBtnBack();
    AndroidHelper::LoadScene("ExamListScene");
  });
}

}  // namespace sprout
