#pragma once
// Leads through the questions of a test, keeps the answers and scores them. The test's scene brings the
// pictures, the answer keys and the pages; see docs/math-tests.md.
#include "engine/sound/AudioSource.h"
#include "math/tests/game/QuestionData.h"

namespace sprout::MathTest {

int ScoreOf(int questions, int wrong);  // of 100, rounded down

class MathGameManager : public SceneSingleton<MathGameManager> {
 public:
  int id = 0;               // of the question texts
  int step = 0;             // the question on the board, from 0
  Ref<Object> temp_object;  // the picture of a single choice
  std::vector<Ref<Object>> temp_multiObject;
  std::vector<ExamData> examDatas;
  bool test_mode = false;  // for makers: a question stays until it is answered right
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
  std::string FindFault() const;  // in the package; empty when it can be played
  void LoadSpeaker();

  Ref<AudioSource> player1, player2;
  QuestionData questionData;
};

// The makers' switch between asking again after a wrong answer (entry 0) and going on.
class TestMode : public Component {
 public:
  void Start() override { MathGameManager::ProxyFace->test_mode = true; }
  void Choose(int index);
};

}  // namespace sprout::MathTest
