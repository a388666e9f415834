#pragma once
// A box that shows a message with one button or a question with two buttons. All sub-apps use this class,
// with templates of their own.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/text/Text.h"
#include "ui/Standstill.h"

namespace sprout {

struct SpokenQuestion;

class MessageBox : public Component {
 public:
  // Shows a message. An empty message is ignored. The default title is "提示". If the box is already open,
  // the new message and its actions replace the old ones. Messages about the network are also spoken, because
  // children can't read them.
  void ShowMsgBox(std::string msg, Action actionCancel = {}, TextAnchor textAlign = TextAnchor::MiddleCenter,
                  std::string cancelTitle = {}, std::string title = {});
  // `leftButtonTitle` is the caption of the confirming button.
  void ShowConfirmBox(std::string msg, Action actionConfirm = {}, Action actionCancel = {},
                      TextAnchor textAlign = TextAnchor::MiddleCenter, std::string leftButtonTitle = {},
                      std::string rightButtonTitle = {}, std::string title = {});
  // Asks a child whether to leave a game. The question is also spoken, and the game stands still meanwhile.
  // As in the lessons, the green button on the right is the one that stays; it runs `stay`.
  void AskToLeave(const SpokenQuestion& question, Action leave, Action stay = {});
  // Shows `msg` to the user. `errorMsg` is meant for developers and isn't shown.
  void ShowErr(std::string msg, std::string errorMsg);
  bool IsShowMsgBox() const { return isShowMsgBox; }
  bool IsShowBox() const { return isShowMsgBox; }

  void Hide() { Close({}); }  // closes the box without running any action
  // OnClickConfirm and OnClickCancel close the box before they run the action of the button. So the action
  // can open the box again.
  void OnClickConfirm();
  void OnClickCancel() { Close(cancelAction); }
  void OnDisable() override { standstill.reset(); }

 private:
  DESCRIBED;
  enum class Form { Message, Question, Leaving };
  void Show(std::string msg, TextAnchor textAlign, std::string title, Form form);
  void SetCaption(Object* button, std::string given, const char* usual) const;
  void Close(Action action);

  Ref<Text> textTitle, textMsg;
  // The title and text of messages. They are only set in sub-apps where messages are laid out differently
  // from questions.
  Ref<Text> commonTextTitle, commonTextMsg;
  Ref<Object> btnCancel;               // the only button of a message
  Ref<Object> btnConfirm, btnCancel2;  // the two buttons of a question
  Ref<Object> btnLeave, btnStay;       // the two buttons of the question whether to leave
  Ref<AudioSource> audioDub;
  std::optional<Standstill> standstill;  // exists while a child is asked whether to leave
  bool isShowMsgBox = false;
  Action confirmAciton, cancelAction;
};
using MessageBoxBehaviour = MessageBox;
using ConfirmBoxBehaviour = MessageBox;
using MathMessageBoxBehaviour = MessageBox;
using EnglishMessageBoxBehaviour = MessageBox;
using MessageBoxBehaviourSpell = MessageBox;

}  // namespace sprout
