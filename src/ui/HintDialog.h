#pragma once
// Dialogs that screens create from a template. A dialog is destroyed when one of its buttons is pressed.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/text/Text.h"

namespace sprout {

class CommonHintDialog : public Component {
 public:
  Action actionConfirm, actionClose;
  // Sets the texts of the dialog. Without this call, the dialog shows the texts of its template.
  void InitView(std::string title = "提示", std::string message = "当前网络不佳，视频播放不流畅，是否退出？",
                std::string btnContent1 = "关闭", std::string btnContent2 = "继续等待",
                bool isOnbutton = false);
  void OnClickConfirm() { End(actionConfirm); }
  void OnClickClose() { End(actionClose); }

 private:
  DESCRIBED;
  void End(Action action);
  Ref<Text> textTitle, textMessage;
  Ref<Object> btn1, btn2, btn3;  // `btn1` and `btn2` are shown for two choices, `btn3` for a single one
};

class DialogReport : public Component {
 public:
  void ClickClose();
};
using ReportBehaviour = DialogReport;

}  // namespace sprout
