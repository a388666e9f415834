/*
 * Presents one box in three forms: message, question, or the question whether to leave a game.
 * Each form first calls Show, which ends the previous voice and standstill and picks the visible
 * texts and buttons. Only then does it set its actions, captions and sound, replacing those of a
 * box that was still open. A button press goes through Close, which hides the box and then runs
 * the stored action.
 */
#include "ui/MessageBox.h"

#include "engine/text/TextAnchorNames.h"
#include "ui/AudioHelper.h"
#include "ui/GlobalUi.h"

namespace sprout {

void MessageBox::ShowMsgBox(std::string msg, Action actionCancel, TextAnchor textAlign,
                            std::string cancelTitle, std::string title) {
  if (msg.empty()) return LogInfo("ShowMsgBox(string msg):msg is empty");
  // Has to be found out before `msg` is moved into Show.
  const bool isAboutNetwork = msg.find("检查网络") != msg.npos || msg.find("网络异常") != msg.npos;
  Show(std::move(msg), textAlign, std::move(title), Form::Message);
  cancelAction = std::move(actionCancel);
  SetCaption(btnCancel, std::move(cancelTitle), "确定");
  if (isAboutNetwork) AudioHelper::PlayAudio(audioDub, "Common/network");
}

void MessageBox::ShowConfirmBox(std::string msg, Action actionConfirm, Action actionCancel,
                                TextAnchor textAlign, std::string leftButtonTitle,
                                std::string rightButtonTitle, std::string title) {
  if (msg.empty()) return LogInfo("ShowConfirmBox(string msg):msg is empty");
  Show(std::move(msg), textAlign, std::move(title), Form::Question);
  confirmAciton = std::move(actionConfirm);
  cancelAction = std::move(actionCancel);
  SetCaption(btnConfirm, std::move(leftButtonTitle), "确定");
  SetCaption(btnCancel2, std::move(rightButtonTitle), "取消");
}

// The buttons of this form keep the captions of their template, since SetCaption isn't called for
// them.
void MessageBox::AskToLeave(const SpokenQuestion& question, Action leave, Action stay) {
  Show(question.text, TextAnchor::MiddleCenter, {}, Form::Leaving);
  confirmAciton = std::move(leave);
  cancelAction = std::move(stay);
  // Must follow Show, which resets the standstill. The recording also comes after it, because Show
  // stops `audioDub`.
  standstill.emplace();
  AudioHelper::PlayAudio(audioDub, question.voice);
}

void MessageBox::ShowErr(std::string msg, std::string errorMsg) {
  (void)errorMsg;
  ShowMsgBox(std::move(msg));
}

void MessageBox::Show(std::string msg, TextAnchor textAlign, std::string title, Form form) {
  standstill.reset();
  if (audioDub) audioDub->Stop();  // the message or question that was open before
  object->SetActive(true);
  isShowMsgBox = true;
  const bool isMessage = form == Form::Message;
  // Messages use the separate text fields where the template has them, and otherwise share those
  // of the questions. Title and text fall back independently.
  Text* message = isMessage && commonTextMsg ? commonTextMsg : textMsg;
  Text* heading = isMessage && commonTextTitle ? commonTextTitle : textTitle;
  // Switches off the fields of the other layout, so that an earlier question doesn't show through
  // a message. Fields that are missing in the template are skipped.
  for (Text* text : {textTitle, textMsg, commonTextTitle, commonTextMsg})
    if (text) text->object->SetActive(text == message || text == heading);
  message->text = std::move(msg);
  message->anchor = textAlign;
  heading->text = title.empty() ? "提示" : std::move(title);
  // Pairs each button with the one form that shows it. For a Question, `btnConfirm` and
  // `btnCancel2` are switched on and the other three off.
  const std::pair<Object*, Form> buttons[] = {{btnCancel, Form::Message},
                                              {btnConfirm, Form::Question},
                                              {btnCancel2, Form::Question},
                                              {btnLeave, Form::Leaving},
                                              {btnStay, Form::Leaving}};
  for (const auto& [button, use] : buttons)
    if (button) button->SetActive(use == form);
}

void MessageBox::SetCaption(Object* button, std::string given, const char* usual) const {
  if (!button) return;
  // A given caption hides the button's "Image" child. With an empty caption, the picture is left
  // as it is and the text becomes `usual`.
  if (Object* picture = button->Child("Image"); picture && !given.empty()) picture->SetActive(false);
  if (Text* caption = button->GetBelow<Text>(true)) caption->text = given.empty() ? usual : std::move(given);
}

void MessageBox::OnClickConfirm() {
  // This test has to come before Close, because deactivating the box leads to OnDisable, which
  // drops the standstill.
  if (standstill) EndFilmsAndVoices();
  Close(confirmAciton);
}

// `action` is passed by value on purpose: if it opens the box again, the stored actions are
// overwritten while this copy is still running.
void MessageBox::Close(Action action) {
  object->SetActive(false);
  isShowMsgBox = false;
  if (action) action();
}

DESCRIBE(MessageBox, Alias(MessageBoxBehaviour), Alias(ConfirmBoxBehaviour), Alias(MathMessageBoxBehaviour),
         Alias(EnglishMessageBoxBehaviour), Alias(MessageBoxBehaviourSpell), Field(textTitle), Field(textMsg),
         Field(commonTextTitle), Field(commonTextMsg), Field(btnCancel), Field(btnConfirm), Field(btnCancel2),
         Field(btnLeave), Field(btnStay), Field(audioDub),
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
