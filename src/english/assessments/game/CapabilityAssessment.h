#pragma once
// An English assessment: the child hears words and picks their pictures, repeats sentences, and gets a score
// sheet from which each question can be taken again. The spoken part is in CapabilityAssessmentSpoken.cpp,
// the first run's guide in CapabilityAssessmentGuide.cpp.
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "english/assessments/game/AssessmentConfig.h"
#include "platform/PreferenceKey.h"

namespace sprout {

class CapabilityAssessment : public Component {
 public:
  void ScoreCallback(std::string text);  // from the device
  void PostSaveresult();

  void Start() override;
  void Update() override;
  void OnDisable() override;

 private:
  DESCRIBED;
  static constexpr PreferenceKey<int> GuideIsDone{{"EN_UserDefaultKey_FirstAssessment"}};
  static constexpr float HearingY = -0.3f, SpokenY = 0.3f;
  // Entries of mp3Config; 1 to 6 are those of SpokenAnswer::VoiceFor.
  enum Voices { Wrong = 7, Right, Opening, AboutReplay, AboutConfirm, AboutRerecord, Sheet, AboutRetakes };

  const AssessmentTables& Tables() const { return Checkpoints->tables; }
  Object* Part(std::string_view name) const { return object->FindBelow(name); }
  void Show(std::initializer_list<std::string_view> names, bool shown) const;
  void SetTouchable(std::string_view name, bool touchable) const;
  void PlayVoice(int entry) const;
  void PlayQuestion(const std::string& text) const;
  void ShowPicture(Object* on, const std::string& file) const;
  void Slide(std::string_view panel, Vec2 from, Vec2 to) const;
  void MoveMarker(int question, bool glides) const;  // counted over both parts, from 1
  void HandleTouch();

  Task Open();
  void LayOutHearing(int chosen);
  void PlayHearing() const;
  void Replay();
  void Choose(int position);
  Task Confirm();
  Task NextQuestion();

  Task ShowScoreSheet();
  void FillRow(Object* row, int index) const;
  static void LoadImage(bool isRight, SelectionLabel& label);
  void clickType(const std::string& name, int index);

  const std::string& Sentence() const { return Tables().SecondQuestionsEnglish[QuestionNumber2 - 1]; }
  Armature& Microphone() const { return *Part("luyin")->Get<Armature>(); }
  Task PresentSentence();
  void StartRecording();
  void CountRecording();
  void SetRecordTime(float seconds);
  Task EndRecording();
  void Submit();
  void ScoringFailed(const std::string& message);
  Task Score(float score);
  Task ShowExpression(bool isHappy);
  Task LeaveSentence(float score);

  void PointAt(Object* target, const char* mask, float maskScale, bool withFinger);
  void PointAtButton(std::string_view name, bool withFinger);
  void ShowFinger(Object* target, std::string_view canvas);
  void ClearGuide();
  void GuideToPicture();
  Task GuideToReplayAndConfirm();
  Task GuideToRerecord();
  Task GuideToRetakes();

  Ref<AssessmentConfig> Checkpoints;
  int Checkpoint = 0, FirstQuestionCount = 0, TwoQuestionCount = 0, AllQuestionCount = 0;
  int QuestionNumber = 1, QuestionNumber2 = 0;  // heard and spoken, from 1
  int BigQuestionNumber = 1;                    // 2 in the spoken part
  std::vector<int> MyChoice;                    // the chosen place of each heard question, 0 for none
  std::vector<int> Judgelist, MyChoice2;        // 1 for a right answer, heard and spoken; or NotScored
  std::vector<int> Frequencyarr;
  float Xnumber = 0;  // the marker's step

  bool isWorking = false;       // taps are handled
  bool isTouchedPower = false;  // a press waits for that
  bool isbf = true;             // the question may be played again
  bool onequeding = false;      // a picture is chosen and can be confirmed
  bool isqueding = false;       // it is confirmed
  bool ischongce = false;       // the score sheet has been shown
  bool isRetest = false;        // its rows can be tapped
  bool isSheetUp = false;
  int chengjidantips = 0, firstVisit = 0;

  float record_time = 0, total_record_time = 4, RecordingTime = 0;
  bool over = true, luyinstop = true, isStartRecordEngine = false;
  bool awaitsScore = false;
  int failedScorings = 0;  // in a row
  Timer scoreTimeOut;

  bool firsttips = false, firsttips2 = false, firsttips3 = false, firsttips4 = false, firsttips5 = false;
  Ref<Object> DrTip, guideMask;
};

}  // namespace sprout
