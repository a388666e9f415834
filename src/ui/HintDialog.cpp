/*
 * Fills a dialog with its texts, shows either two buttons or one, and ends it on a press. Both
 * click handlers lead to End, which runs the chosen action and destroys the dialog's object.
 */
#include "ui/HintDialog.h"

namespace sprout {

void CommonHintDialog::InitView(std::string title, std::string message, std::string btnContent1,
                                std::string btnContent2, bool isOnbutton) {
  textTitle->text = std::move(title);
  textMessage->text = std::move(message);
  // The single button `btn3` takes its caption from `btnContent1`, so `btnContent2` isn't visible
  // when `isOnbutton` is true.
  for (auto& [button, caption, isShown] : {std::tuple{btn1, btnContent1, !isOnbutton},
                                           {btn2, btnContent2, !isOnbutton},
                                           {btn3, btnContent1, isOnbutton}}) {
    button->SetActive(isShown);
    button->GetBelow<Text>(true)->text = caption;
  }
}

void CommonHintDialog::End(Action action) {
  // The action runs while the dialog still exists. It is a copy, so it may replace the dialog's
  // own actions.
  if (action) action();
  Destroy(object);
}

void DialogReport::ClickClose() { Destroy(object); }

DESCRIBE(CommonHintDialog, Field(textTitle), Field(textMessage), Field(btn1), Field(btn2), Field(btn3),
         Field(actionConfirm), Field(actionClose),
         Method(InitView, void(), void(std::string), void(std::string, std::string),
                void(std::string, std::string, std::string),
                void(std::string, std::string, std::string, std::string),
                void(std::string, std::string, std::string, std::string, bool)),
         Method(OnClickConfirm), Method(OnClickClose));
DESCRIBE(DialogReport, Alias(ReportBehaviour), Method(ClickClose));

}  // namespace sprout
