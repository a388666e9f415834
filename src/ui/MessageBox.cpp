#include "ui/MessageBox.h"

#include "engine/text/TextAnchorNames.h"

namespace sprout {

void MessageBox::ShowMsgBox(std::string msg, Action actionCancel, TextAnchor textAlign,
                            std::string cancelTitle, std::string title) {
  if (msg.empty()) return LogInfo("ShowMsgBox(string msg):msg is empty");
  Show(std::move(msg), textAlign, std::move(title), false);
  cancelAction = std::move(actionCancel);
  SetCaption(btnCancel, std::move(cancelTitle), "确定");
}

void MessageBox::ShowConfirmBox(std::string msg, Action actionConfirm, Action actionCancel,
                                TextAnchor textAlign, std::string leftButtonTitle,
                                std::string rightButtonTitle, std::string title) {
  if (msg.empty()) return LogInfo("ShowConfirmBox(string msg):msg is empty");
  Show(std::move(msg), textAlign, std::move(title), true);
  confirmAciton = std::move(actionConfirm);
  cancelAction = std::move(actionCancel);
  SetCaption(btnConfirm, std::move(leftButtonTitle), "确定");
  SetCaption(btnCancel2, std::move(rightButtonTitle), "取消");
}

void MessageBox::ShowErr(std::string msg, std::string errorMsg) {
  (void)errorMsg;
  ShowMsgBox(std::move(msg));
}

void MessageBox::Show(std::string msg, TextAnchor textAlign, std::string title, bool asks) {
  object->SetActive(true);
  isShowMsgBox = true;
  Text* message = !asks && commonTextMsg ? commonTextMsg : textMsg;
  Text* heading = !asks && commonTextTitle ? commonTextTitle : textTitle;
  for (Text* text : {textTitle, textMsg, commonTextTitle, commonTextMsg})
    if (text) text->object->SetActive(text == message || text == heading);
  message->text = std::move(msg);
  message->anchor = textAlign;
  heading->text = title.empty() ? "提示" : std::move(title);
  if (btnCancel) btnCancel->SetActive(!asks);
  if (btnConfirm) btnConfirm->SetActive(asks);
  if (btnCancel2) btnCancel2->SetActive(asks);
}

void MessageBox::SetCaption(Object* button, std::string given, const char* usual) const {
  if (!button) return;
  if (Object* picture = button->Child("Image"); picture && !given.empty()) picture->SetActive(false);
  if (Text* caption = button->GetBelow<Text>(true)) caption->text = given.empty() ? usual : std::move(given);
}

void MessageBox::Close(Action action) {
  object->SetActive(false);
  isShowMsgBox = false;
  if (action) action();
}

DESCRIBE(MessageBox, Alias(MessageBoxBehaviour), Alias(ConfirmBoxBehaviour), Alias(MathMessageBoxBehaviour),
         Alias(EnglishMessageBoxBehaviour), Alias(MessageBoxBehaviourSpell), Field(textTitle), Field(textMsg),
         Field(commonTextTitle), Field(commonTextMsg), Field(btnCancel), Field(btnConfirm), Field(btnCancel2),
         Method(ShowMsgBox, void(std::string), void(std::string, Action),
                void(std::string, Action, TextAnchor), void(std::string, Action, TextAnchor, std::string),
                void(std::string, Action, TextAnchor, std::string, std::string)),
         Method(ShowConfirmBox, void(std::string), void(std::string, Action),
                void(std::string, Action, Action), void(std::string, Action, Action, TextAnchor),
                void(std::string, Action, Action, TextAnchor, std::string),
                void(std::string, Action, Action, TextAnchor, std::string, std::string),
                void(std::string, Action, Action, TextAnchor, std::string, std::string, std::string)),
         Method(ShowErr), Method(IsShowMsgBox), Method(IsShowBox), Method(OnClickConfirm),
         Method(OnClickCancel));

}  // namespace sprout
