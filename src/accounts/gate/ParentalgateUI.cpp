/*
 * Shows the parental gate and runs one of the caller's two actions when it closes. Opening stores
 * the actions and activates the object, OnEnable draws a fresh question, and each tapped digit
 * goes through CheckAnswer. Once the digits are judged, Judge waits briefly and Close reports the
 * result.
 */
#include "accounts/gate/ParentalgateUI.h"

#include "engine/core/Bus.h"
#include "engine/text/Text.h"
#include "platform/MsgConst.h"
#include "ui/AudioHelper.h"

namespace sprout {

void ParentalgateUI::ShowParentalgate(Action correct, Action cancel, std::string msg, std::string txt) {
  Open(std::move(correct), std::move(cancel));
  Say("Common/unlock", msg, txt);
}
void ParentalgateUI::ShowParentalgate2(Action correct, Action cancel, std::string msg, std::string txt) {
  Open(std::move(correct), std::move(cancel));
  Say("Common/unlock2", msg, txt);
}

// The last parameter is ignored here: `msg` itself is displayed, and an empty one hides the text.
// The template must contain both the text and the audio source.
void EnglishParentalgateUI::ShowParentalgate(Action correct, Action cancel, std::string msg, std::string) {
  Open(std::move(correct), std::move(cancel));
  textMsg->object->SetActive(!msg.empty());
  textMsg->text = std::move(msg);
  PlayAudio(audioSource, "Common/unlock");
}

void ParentalgateUI::Open(Action correct, Action cancel) {
  correctAction = std::move(correct);
  cancelAction = std::move(cancel);
  object->SetActive(true);
  isShowParentalgate = true;
}

// Only whether `msg` is empty matters: if it isn't, the built-in network message replaces the
// text.
void ParentalgateUI::Say(const std::string& voice, const std::string& msg, const std::string& txt) {
  if (audioSource) PlayAudio(audioSource, voice);
  if (textWifiMsg) textWifiMsg->SetActive(!msg.empty());
  if (!textMsg) return;
  textMsg->object->SetActive(msg.empty());
  // The template's text is saved before it is first overwritten. Otherwise a later call without
  // `txt` would show the previous caller's text.
  if (!usualText) usualText = textMsg->text;
  textMsg->text = txt.empty() ? *usualText : txt;
}

void ParentalgateUI::PlayAudio(AudioSource* source, const std::string& audioPath, Action callback) {
  AudioHelper::PlayAudio(source, audioPath, std::move(callback));
}

void ParentalgateUI::OnEnable() {
  question = GateQuestion(Kind());
  isJudged = false;
  if (textQuestion) textQuestion->text = fmt::format("{} X {} = ", question.A(), question.B());
  if (textQuestion1) textQuestion1->text = std::to_string(question.A());
  if (textQuestion2) textQuestion2->text = std::to_string(question.B());
  ShowDigits();
}

void ParentalgateUI::ShowDigits() {
  if (textAnswer) textAnswer->text = question.Tens() + question.Unit();
  if (textAnswerTens) textAnswerTens->text = question.Tens();
  if (textAnswerUnit) textAnswerUnit->text = question.Unit();
}

void ParentalgateUI::CheckAnswer(int num) {
  // Where `judgesOnce` is set, taps in the moment before the gate closes neither change the digits
  // nor start a second Judge.
  if (isJudged && judgesOnce) return;
  const auto judgement = question.Type(num);
  // For 7 X 8, a 5 leaves the gate waiting, and a 6 after it makes 56, which is right.
  isJudged = judgement != GateQuestion::Waiting;
  ShowDigits();
  if (isJudged) StartTask(Judge(judgement == GateQuestion::Right));
}

// Closes the gate after a moment, so that the last digit can be seen. The moment is measured in real time,
// because the game may be paused.
Task ParentalgateUI::Judge(bool right) {
  co_await RealSeconds{0.1};
  Close(right);
}

// Closing by hand counts like a wrong answer, so the cancel action runs.
void ParentalgateUI::OnBtnClose() { Close(false); }

void ParentalgateUI::Close(bool right) {
  if (!right) TellClosed();
  object->SetActive(false);
  // The gate counts as closed before the action runs, because the action may open it again.
  isShowParentalgate = false;
  // The action is copied to a local variable, because reopening the gate from inside it replaces
  // both members. An empty action is skipped.
  if (Action action = right ? correctAction : cancelAction) action();
}

void ParentalgateUI::TellClosed() const { Bus::Send(MsgConst::CloseParentalgateUI); }

DESCRIBE(ParentalgateUI, Field(textQuestion1), Field(textQuestion2), Field(textAnswerTens),
         Field(textAnswerUnit), Field(textQuestion), Field(textAnswer), Field(textMsg), Field(textWifiMsg),
         Field(audioSource), Method(OnClickAnswer), Method(OnBtnClose));
DESCRIBE(EnglishParentalgateUI, Base(ParentalgateUI));

}  // namespace sprout
