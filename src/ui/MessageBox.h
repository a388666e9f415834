#pragma once
// A box for a message with one button or a question with two. All sub-apps use it; their templates contain
// the differences.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/text/Text.h"

namespace sprout {

class MessageBox : public Component {
 public:
  // Shows a message; does nothing if it is empty. The default title is "提示". If the box is already open,
  // its texts and actions are replaced.
  void ShowMsgBox(std::string msg, Action actionCancel = {}, TextAnchor textAlign = TextAnchor::MiddleCenter,
                  std::string cancelTitle = {}, std::string title = {});
  // `leftButtonTitle` is the caption of the button that confirms.
  void ShowConfirmBox(std::string msg, Action actionConfirm = {}, Action actionCancel = {},
                      TextAnchor textAlign = TextAnchor::MiddleCenter, std::string leftButtonTitle = {},
                      std::string rightButtonTitle = {}, std::string title = {});
  // Shows the first text only; the second is for developers.
  void ShowErr(std::string msg, std::string errorMsg);
  bool IsShowMsgBox() const { return isShowMsgBox; }
  bool IsShowBox() const { return isShowMsgBox; }

  void Hide() { Close({}); }  // closes the box without running an action
  // Closes the box before running the action, so that the action can open it again.
  void OnClickConfirm() { Close(confirmAciton); }
  void OnClickCancel() { Close(cancelAction); }

 private:
  DESCRIBED;
  void Show(std::string msg, TextAnchor textAlign, std::string title, bool asks);
  void SetCaption(Object* button, std::string given, const char* usual) const;
  void Close(Action action);

  Ref<Text> textTitle, textMsg;
  // The texts of messages, in sub-apps where these are laid out differently from questions.
  Ref<Text> commonTextTitle, commonTextMsg;
  Ref<Object> btnCancel;               // the only button of a message
  Ref<Object> btnConfirm, btnCancel2;  // the buttons of a question
  bool isShowMsgBox = false;
  Action confirmAciton, cancelAction;
};
using MessageBoxBehaviour = MessageBox;
using ConfirmBoxBehaviour = MessageBox;
using MathMessageBoxBehaviour = MessageBox;
using EnglishMessageBoxBehaviour = MessageBox;
using MessageBoxBehaviourSpell = MessageBox;

}  // namespace sprout
