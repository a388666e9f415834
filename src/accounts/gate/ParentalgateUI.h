#pragma once
// The gate before what is meant for grown-ups. A wrong answer closes it; the next try has another question.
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
  bool judgesOnce = false;  // digits after the verdict are ignored

 private:
  void ShowDigits();
  void CheckAnswer(int num);
  Task Judge(bool right);
  void Close(bool right);

  Ref<Text> textQuestion1, textQuestion2, textAnswerTens, textAnswerUnit;
  Ref<Text> textQuestion, textAnswer;    // in place of the first four: the whole question, and both digits
  Ref<Object> textWifiMsg;               // instead of the message: it is about the mobile network
  std::optional<std::string> usualText;  // the message of callers that have none
  GateQuestion question{0, 0};
  Action correctAction, cancelAction;
  bool isShowParentalgate = false, isJudged = false;
};

// Shows the caller's own message in place of the usual one.
class EnglishParentalgateUI : public ParentalgateUI {
 public:
  EnglishParentalgateUI() { judgesOnce = true; }
  void ShowParentalgate(Action correct, Action cancel, std::string msg, std::string) override;
};

}  // namespace sprout
