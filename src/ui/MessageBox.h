#pragma once
// A box that says something, with one button, or asks something, with two. All applications use this one; by
// what they differ is set in their templates.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/text/Text.h"

namespace sprout {

class MessageBox : public Component {
 public:
  // An empty message shows nothing. Without a title it is "提示". Showing it again while it is up replaces
  // texts and actions.
  void ShowMsgBox(std::string msg, Action actionCancel = {}, TextAnchor textAlign = TextAnchor::MiddleCenter,
                  std::string cancelTitle = {}, std::string title = {});
  // The first caption is that of the button that confirms.
  void ShowConfirmBox(std::string msg, Action actionConfirm = {}, Action actionCancel = {},
                      TextAnchor textAlign = TextAnchor::MiddleCenter, std::string leftButtonTitle = {},
                      std::string rightButtonTitle = {}, std::string title = {});
  void ShowErr(std::string msg, std::string errorMsg);  // the second text is for developers, not shown
  bool IsShowMsgBox() const { return isShowMsgBox; }
  bool IsShowBox() const { return isShowMsgBox; }

  void Hide() { Close({}); }  // without an answer
  // The box is gone before the action runs, so that it may show it again.
  void OnClickConfirm() { Close(confirmAciton); }
  void OnClickCancel() { Close(cancelAction); }

 private:
  DESCRIBED;
  void Show(std::string msg, TextAnchor textAlign, std::string title, bool asks);
  void SetCaption(Object* button, std::string given, const char* usual) const;
  void Close(Action action);

  Ref<Text> textTitle, textMsg;
  Ref<Text> commonTextTitle, commonTextMsg;  // for looks in which a message has a layout of its own
  Ref<Object> btnCancel;                     // the only button of a message
  Ref<Object> btnConfirm, btnCancel2;        // those of a question
  bool isShowMsgBox = false;
  Action confirmAciton, cancelAction;
};
using MessageBoxBehaviour = MessageBox;
using ConfirmBoxBehaviour = MessageBox;
using MathMessageBoxBehaviour = MessageBox;
using EnglishMessageBoxBehaviour = MessageBox;
using MessageBoxBehaviourSpell = MessageBox;

}  // namespace sprout
