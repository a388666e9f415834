#pragma once
// A pinyin test. It asks its questions in random order; each question slides in when the one before is done.
#include "engine/core/Object.h"
#include "pinyin/papers/TestInformation.h"

namespace sprout {

class Armature;
class QuestionWidget;
class UIManager;

// What a touch is doing in a pinyin test at the moment. Only in the state None may a new touch begin
// something.
enum class QuestionState { None, DoingTest, MovingTest, TouchingForMove, TouchButton };

class QuestionController : public Component {
 public:
  static constexpr float SceneWidth = 12.8f;

  void LoadQuestionInformation();
  void TurnNextQuestion();  // shows the next question; after the last one, asks whether to submit the test
  void TurnLastQuestion();
  void SaveAnswer() const;
  void PlayTittleAudio() const;

  int CurrentQuestionIndex() const { return current; }
  int QuestionCount() const { return static_cast<int>(m_Questions.size()); }
  bool IsFirstQuestion() const { return current == 0; }
  bool IsLastQuestion() const { return current > 0 && current == QuestionCount() - 1; }
  QuestionInformation ShownQuestion() const;

  void Awake() override;

  sprout::QuestionState QuestionState = QuestionState::None;
  Ref<Armature> m_TouchEffect;

 private:
  DESCRIBED;
  void RandomQuestionList();
  void Turn(int step);
  Task MoveQuestion(Ref<Object> enterObj, Ref<Object> exitObj, bool isNext);

  Ref<UIManager> m_UIManager;
  std::vector<Ref<QuestionWidget>> m_Questions;
  int current = 0;
};

}  // namespace sprout
