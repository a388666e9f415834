#pragma once
// Runs a mathematics test: shows its questions, stores the answers and calculates the score. Pictures, right
// answers and result pages come with the test's scene; see docs/math-quizzes.md.
#include "engine/sound/AudioSource.h"
#include "math/quizzes/game/QuestionData.h"

namespace sprout::MathTest {

int ScoreOf(int questions, int wrong);  // the score from 0 to 100, rounded down

class MathGameManager : public SceneSingleton<MathGameManager> {
 public:
  int id = 0;               // number of the folder with the question texts
  int step = 0;             // index of the present question
  Ref<Object> temp_object;  // the chosen picture in a single-choice question
  std::vector<Ref<Object>> temp_multiObject;
  std::vector<ExamData> examDatas;
  bool test_mode = false;  // for content makers: repeats a question until it is answered correctly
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
  std::string FindFault() const;  // describes what is missing in the package; empty if the test can be played
  void LoadSpeaker();

  Ref<AudioSource> player1, player2;
  QuestionData questionData;
};

// A switch for content makers: entry 0 repeats questions after a wrong answer, any other goes on.
class TestMode : public Component {
 public:
  void Start() override { MathGameManager::ProxyFace->test_mode = true; }
  void Choose(int index);
};

}  // namespace sprout::MathTest
