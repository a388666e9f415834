#pragma once
// An English assessment. The child hears words and taps the matching pictures, then repeats sentences. At the
// end it sees a score sheet, where it can repeat each question. The speaking part is in
// CapabilityAssessmentSpoken.cpp, and the tutorial for the first assessment is in
// CapabilityAssessmentGuide.cpp.
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "english/assessments/game/AssessmentConfig.h"
#include "platform/PreferenceKey.h"

namespace sprout {

class CapabilityAssessment : public Component {
 public:
  void ScoreCallback(std::string text);  // called by the device with the score of a spoken sentence
  void PostSaveresult();

  void Start() override;
  void Update() override;
  void OnDisable() override;

 private:
  DESCRIBED;
  static constexpr PreferenceKey<int> GuideIsDone{{"EN_UserDefaultKey_FirstAssessment"}};
  static constexpr float HearingY = -0.3f, SpokenY = 0.3f;
  // Indices in mp3Config's list of recordings. The recordings 1 to 6 comment on spoken answers and have no
  // names here; SpokenAnswer::VoiceFor returns their indices.
  enum Voices { Wrong = 7, Right, Opening, AboutReplay, AboutConfirm, AboutRerecord, Sheet, AboutRetakes };

  const AssessmentTables& Tables() const { return Checkpoints->tables; }
  Object* Part(std::string_view name) const { return object->FindBelow(name); }
  void Show(std::initializer_list<std::string_view> names, bool shown) const;
  void SetTouchable(std::string_view name, bool touchable) const;
  void PlayVoice(int entry) const;
  void PlayQuestion(const std::string& text) const;
  void ShowPicture(Object* on, const std::string& file) const;
  void Slide(std::string_view panel, Vec2 from, Vec2 to) const;
  // moves the progress marker; `question` counts from 1 through both parts of the assessment
  void MoveMarker(int question, bool glides) const;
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
  // the number of the current question in the listening part and in the speaking part, from 1
  int QuestionNumber = 1, QuestionNumber2 = 0;
  int BigQuestionNumber = 1;  // the current part of the assessment: 1 is listening, 2 is speaking
  // For each listening question, the position of the picture that the child has chosen; 0 if none.
  std::vector<int> MyChoice;
  // for each question, 1 if the answer was right, 0 if it was wrong, or NotScored; the first list is for the
  // listening part, the second for the speaking part
  std::vector<int> Judgelist, MyChoice2;
  std::vector<int> Frequencyarr;
  float Xnumber = 0;  // how far the progress marker moves with each question

  bool isWorking = false;  // true if the assessment reacts to taps
  // True if the child presses the screen before it reacts to taps. The tap takes effect as soon as the screen
  // does.
  bool isTouchedPower = false;
  bool isbf = true;         // true if the child can replay the question's sound
  bool onequeding = false;  // true if the child has chosen a picture and can now confirm it
  bool isqueding = false;   // true if the child has confirmed the chosen picture
  bool ischongce = false;   // true if the score sheet was already shown
  bool isRetest = false;    // true if a tap on a row of the score sheet repeats that row's question
  bool isSheetUp = false;
  int chengjidantips = 0, firstVisit = 0;

  float record_time = 0, total_record_time = 4, RecordingTime = 0;
  bool over = true, luyinstop = true, isStartRecordEngine = false;
  bool awaitsScore = false;
  int failedScorings = 0;  // how many times in a row the device has failed to score a sentence
  Timer scoreTimeOut;

  bool firsttips = false, firsttips2 = false, firsttips3 = false, firsttips4 = false, firsttips5 = false;
  Ref<Object> DrTip, guideMask;
};

}  // namespace sprout
