#pragma once
// The parental gate: a multiplication that has to be solved before pages for parents open. A wrong answer
// closes it, and the next try asks another question.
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
  bool judgesOnce = false;  // ignores further digits once the answer was judged

 private:
  void ShowDigits();
  void CheckAnswer(int num);
  Task Judge(bool right);
  void Close(bool right);

  Ref<Text> textQuestion1, textQuestion2, textAnswerTens, textAnswerUnit;
  Ref<Text> textQuestion, textAnswer;    // some templates show question and answer in one text each
  Ref<Object> textWifiMsg;               // a fixed message about the mobile network, shown instead of textMsg
  std::optional<std::string> usualText;  // the template's message, for callers that pass none
  GateQuestion question{0, 0};
  Action correctAction, cancelAction;
  bool isShowParentalgate = false, isJudged = false;
};

// The parental gate of English; it can show a message of the caller.
class EnglishParentalgateUI : public ParentalgateUI {
 public:
  EnglishParentalgateUI() { judgesOnce = true; }
  void ShowParentalgate(Action correct, Action cancel, std::string msg, std::string) override;
};

}  // namespace sprout
