// The speaking part of an English assessment. The device records the child, plays the recording back and
// scores it.
#include "engine/device/HostDevice.h"
#include "engine/motion/Tween.h"
#include "engine/ui/Progress.h"
#include "english/assessments/game/CapabilityAssessment.h"
#include "english/speech/SpokenAnswer.h"
#include "ui/Say.h"

namespace sprout {

static constexpr double ScoreTimeOut = 10;  // how many seconds to wait for the device's score

Task CapabilityAssessment::PresentSentence() {
  Part("Texttwo")->Get<Text>()->text = Sentence();
  PlayQuestion(Sentence());
  ShowPicture(Part("Spoken1"), fmt::format("Spoken{}", Tables().SecondQuestions[QuestionNumber2 - 1]));
  Show({"luyin"}, true);
  Microphone().Play("1");
  co_await Seconds{SpokenAnswer::ListeningTime(Sentence())};
  StartRecording();
}

void CapabilityAssessment::StartRecording() {
  SetRecordTime(0);
  Show({"complete", "Rerecord"}, false);
  SetTouchable("complete", true);
  scoreTimeOut.Cancel();
  awaitsScore = over = luyinstop = false;
  Show({"luyin"}, true);
  Microphone().Play("2", 0);
  isStartRecordEngine = true;
  HostDevice::TellAndroid("NewStartRecordEngine", {Sentence(), object->Name(), "ScoreCallback"});
}

void CapabilityAssessment::SetRecordTime(float seconds) {
  record_time = std::min(seconds, total_record_time);
  Part("Rdimage")->Child(0)->Get<ProgressRing>()->Set(record_time / total_record_time);
}

void CapabilityAssessment::CountRecording() {
  if (record_time < total_record_time) SetRecordTime(record_time + Time::Delta());
  else StartTask(EndRecording());
}

Task CapabilityAssessment::EndRecording() {
  luyinstop = over = true;
  RecordingTime = record_time;
  HostDevice::TellAndroid("NewPlayRecordEngine");
  SetRecordTime(0);
  Microphone().Play("4");
  co_await Seconds{0.3};
  Microphone().Play("3", 0);
  co_await Seconds{RecordingTime};
  Show({"luyin"}, false);
  Show({"complete", "Rerecord"}, true);
  if (firsttips4) co_await GuideToRerecord();
}

void CapabilityAssessment::Submit() {
  SetTouchable("complete", false);
  awaitsScore = true;
  scoreTimeOut = After(ScoreTimeOut, [this] { ScoringFailed("没有收到评分，请再试一次"); }, this);
  HostDevice::TellAndroid("NewStopRecordEngine");
}

void CapabilityAssessment::ScoreCallback(std::string text) {
  if (text.find("error") != text.npos) {
    LogInfo("交互失败");
    return ScoringFailed(text);
  }
  // Ignores a score if none is expected, because it belongs to an earlier recording or was reported twice.
  if (!awaitsScore) return;
  const auto score = SpokenAnswer::ScoreIn(text);
  if (!score) {
    LogInfo("{}", text);
    return ScoringFailed({});
  }
  failedScorings = 0;
  StartTask(Score(*score));
}

// Called if the device can't score a sentence. After two failures in a row, the assessment continues without
// a score, so that the child isn't stuck.
void CapabilityAssessment::ScoringFailed(const std::string& message) {
  scoreTimeOut.Cancel();
  if (awaitsScore && ++failedScorings >= 2) return void(StartTask(Score(SpokenAnswer::NotScored)));
  SetTouchable("complete", true);
  if (!message.empty()) ShowMsg(message);
}

Task CapabilityAssessment::Score(float score) {
  const int number = QuestionNumber2;
  awaitsScore = false;
  scoreTimeOut.Cancel();
  SetTouchable("complete", true);
  StartTask(LeaveSentence(score));
  co_await Seconds{0.5};
  if (score != SpokenAnswer::NotScored) {
    MyChoice2[number - 1] = std::max(MyChoice2[number - 1], int(SpokenAnswer::IsRight(score)));
    PlayVoice(SpokenAnswer::VoiceFor(score));
  }
  if (number < TwoQuestionCount) co_return;
  co_await Seconds{1.5};
  co_await ShowScoreSheet();
}

Task CapabilityAssessment::ShowExpression(bool isHappy) {
  Show({"heimu"}, true);
  FadeTo(Part("heimu"), 1, {.time = 0.5f});
  co_await Seconds{0.5};
  Show({"zefscore"}, true);
  Show({"complete", "Rerecord"}, false);
  int motion = isHappy ? 1 : 4;
  static constexpr double Lengths[] = {1, 0.7, 0.5};
  for (double seconds : Lengths) {
    Part("zefscore")->Get<Armature>()->Play(std::to_string(motion++));
    co_await Seconds{seconds};
  }
  Show({"zefscore"}, false);
  FadeTo(Part("heimu"), 0, {.time = 0.5f});
  co_await Seconds{0.5};
}

Task CapabilityAssessment::LeaveSentence(float score) {
  // Stores the sentence's number, because the child may choose another question from the score sheet during
  // the animation.
  const int number = QuestionNumber2;
  isWorking = false;
  if (score != SpokenAnswer::NotScored) co_await ShowExpression(SpokenAnswer::LooksHappy(score));
  else Show({"complete", "Rerecord"}, false);
  isWorking = true;
  if (number == TwoQuestionCount) co_return;
  if (ischongce) {
    co_await ShowScoreSheet();
    co_return;
  }
  Slide("spoken", {0, SpokenY}, {-8, SpokenY});
  StartTask(NextQuestion());
  co_await Seconds{0.2};
  MoveMarker(FirstQuestionCount + number + 1, true);
}

void CapabilityAssessment::OnDisable() {
  if (!std::exchange(isStartRecordEngine, false)) return;
  HostDevice::TellAndroid("resolveStopRecord");
  HostDevice::TellAndroid("NewStopRecordEngine");
}

}  // namespace sprout
