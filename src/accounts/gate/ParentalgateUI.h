#pragma once
// The parental gate: a multiplication that must be solved before a page for parents opens. A wrong answer
// closes the gate; at the next try it asks another question.
#include "accounts/gate/GateQuestion.h"
#include "ui/ParentalGate.h"

namespace sprout {

class AudioSource;
class Text;

class ParentalgateUI : public ParentalGate {
 public:
  void ShowParentalgate(Action correct, Action cancel, std::string msg, std::string txt) override;
  void ShowParentalgate2(Action correct, Action cancel, std::string msg, std::string txt) override;
  bool IsShowParentalgate() const override { return isShowParentalgate; }
  void HideParentalgate() override { OnBtnClose(); }

  void OnClickAnswer(int index) { CheckAnswer(index); }
  static void PlayAudio(AudioSource* source, const std::string& audioPath, Action callback = {});
  void OnBtnClose();
  void OnEnable() override;

 protected:
  DESCRIBED;
  virtual GateKind Kind() const { return GateKind::TwoDigits; }
  virtual void TellClosed() const;
  void Open(Action correct, Action cancel);
  void Say(const std::string& voice, const std::string& msg, const std::string& txt);

  const GateQuestion& Question() const { return question; }
  Ref<Text> textMsg;
  Ref<AudioSource> audioSource;
  bool judgesOnce = false;  // whether further digits are ignored after the answer was found right or wrong

 private:
  void ShowDigits();
  void CheckAnswer(int num);
  Task Judge(bool right);
  void Close(bool right);

  Ref<Text> textQuestion1, textQuestion2, textAnswerTens, textAnswerUnit;
  // The question and the answer. They are set only in templates that show each of them as one text.
  Ref<Text> textQuestion, textAnswer;
  // A built-in message about the mobile network, which some templates show instead of `textMsg`.
  Ref<Object> textWifiMsg;
  std::optional<std::string> usualText;  // the message in the template; it is shown if the caller gives none
  GateQuestion question{0, 0};
  Action correctAction, cancelAction;
  bool isShowParentalgate = false, isJudged = false;
};

// The parental gate of the English sub-app. The caller can choose the message that it shows.
class EnglishParentalgateUI : public ParentalgateUI {
 public:
  EnglishParentalgateUI() { judgesOnce = true; }
  void ShowParentalgate(Action correct, Action cancel, std::string msg, std::string) override;
};

}  // namespace sprout
