#pragma once
// An English assessment. The child hears words and taps their pictures, then repeats sentences, and finally
// sees a score sheet where each question can be repeated. The speaking part is in
// CapabilityAssessmentSpoken.cpp, the first assessment's guide in CapabilityAssessmentGuide.cpp.
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "english/assessments/game/AssessmentConfig.h"
#include "platform/PreferenceKey.h"

namespace sprout {

class CapabilityAssessment : public Component {
 public:
  void ScoreCallback(std::string text);  // the device reports a spoken sentence's score here
  void PostSaveresult();

  void Start() override;
  void Update() override;
  void OnDisable() override;

 private:
  DESCRIBED;
  static constexpr PreferenceKey<int> GuideIsDone{{"EN_UserDefaultKey_FirstAssessment"}};
  static constexpr float HearingY = -0.3f, SpokenY = 0.3f;
  // Numbers of voices in mp3Config. SpokenAnswer::VoiceFor returns the numbers 1 to 6.
  enum Voices { Wrong = 7, Right, Opening, AboutReplay, AboutConfirm, AboutRerecord, Sheet, AboutRetakes };

  const AssessmentTables& Tables() const { return Checkpoints->tables; }
  Object* Part(std::string_view name) const { return object->FindBelow(name); }
  void Show(std::initializer_list<std::string_view> names, bool shown) const;
  void SetTouchable(std::string_view name, bool touchable) const;
  void PlayVoice(int entry) const;
  void PlayQuestion(const std::string& text) const;
  void ShowPicture(Object* on, const std::string& file) const;
  void Slide(std::string_view panel, Vec2 from, Vec2 to) const;
  // moves the progress marker; questions of both parts count from 1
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
  // the current question of the listening and of the speaking part, from 1
  int QuestionNumber = 1, QuestionNumber2 = 0;
  int BigQuestionNumber = 1;  // 1 in the listening part, 2 in the speaking part
  std::vector<int> MyChoice;  // the position chosen in each listening question; 0 if none
  // for each question of the two parts: 1 if right, 0 if wrong, or NotScored
  std::vector<int> Judgelist, MyChoice2;
  std::vector<int> Frequencyarr;
  float Xnumber = 0;  // how far the progress marker moves for each question

  bool isWorking = false;       // the screen reacts to taps
  bool isTouchedPower = false;  // a tap is waiting until the screen reacts to taps
  bool isbf = true;             // the question's sound can be replayed
  bool onequeding = false;      // a picture is chosen, so the child can confirm it
  bool isqueding = false;       // the chosen picture is confirmed
  bool ischongce = false;       // the score sheet has been shown
  bool isRetest = false;        // a tap on a row of the score sheet repeats its question
  bool isSheetUp = false;
  int chengjidantips = 0, firstVisit = 0;

  float record_time = 0, total_record_time = 4, RecordingTime = 0;
  bool over = true, luyinstop = true, isStartRecordEngine = false;
  bool awaitsScore = false;
  int failedScorings = 0;  // how many sentences in a row the device could not score
  Timer scoreTimeOut;

  bool firsttips = false, firsttips2 = false, firsttips3 = false, firsttips4 = false, firsttips5 = false;
  Ref<Object> DrTip, guideMask;
};

}  // namespace sprout
