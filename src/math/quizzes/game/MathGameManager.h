#pragma once
// Runs a mathematics quiz: shows its questions, stores the answers and calculates the score. The quiz package
// contains the scene with the pictures, the right answers and the result pages; see docs/math-quizzes.md.
#include "engine/sound/AudioSource.h"
#include "math/quizzes/game/QuestionData.h"

namespace sprout::MathTest {

// Returns the score from 0 to 100, rounded down.
int ScoreOf(int questions, int wrong);

class MathGameManager : public SceneSingleton<MathGameManager> {
 public:
  int id = 0;    // number of the folder with the texts of the questions
  int step = 0;  // index of the current question
  // The picture that the child has chosen in a single-choice question.
  Ref<Object> temp_object;
  std::vector<Ref<Object>> temp_multiObject;
  std::vector<ExamData> examDatas;
  // If true, a question is repeated until the answer is right. Only for people who make quizzes.
  bool test_mode = false;
  bool isOver = false;
  std::vector<int> wrongStep;

  int max_step() const { return int(StaticConfig::ProxyFace->questionFields.size()); }
  bool IsLastStep() const { return step + 1 == max_step(); }
  const QuestionField& Question() const { return StaticConfig::ProxyFace->getQuestion(step); }
  int WrongCount() const { return int(wrongStep.size()); }
  int GetWrongStep(int value) const { return wrongStep.empty() ? 0 : wrongStep.at(value); }

  void InitData(int _step);
  void NextStep();
  void UpdataTexture(int index);
  void SetExamData(bool value);
  void SetExamData(int number, bool value) { examDatas.at(number) = {value, false}; }
  void PlayPlayer1(Asset<Clip> clip, Action playOver = {}) { Play(*player1, clip, playOver); }
  void PlayPlayer2(Asset<Clip> clip, Action playOver = {}) { Play(*player2, clip, playOver); }
  void GameSet();

  void LoadTestMode();
  void InitBack();
  void OnClick() { LogInfo("click back"); }

  void Awake() override;
  void Start() override;

 private:
  DESCRIBED;
  void Play(AudioSource& player, Asset<Clip> clip, Action playOver);
  // Returns a message about what is missing in the quiz package; empty if the quiz can be played.
  std::string FindFault() const;
  void LoadSpeaker();

  Ref<AudioSource> player1, player2;
  QuestionData questionData;
};

// Two buttons for people who make quizzes. With the first one (index 0), each question is repeated until its
// answer is right. With the second one, each question is asked only once.
class TestMode : public Component {
 public:
  void Start() override { MathGameManager::ProxyFace->test_mode = true; }
  void Choose(int index);
};

}  // namespace sprout::MathTest
