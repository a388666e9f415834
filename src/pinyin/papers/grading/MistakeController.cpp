// The review of the mistakes in a pinyin test. Each page shows the child's answer above the correct one.
#include "engine/core/Type.h"
#include "pinyin/papers/grading/GradeController.h"
#include "pinyin/papers/grading/GradeQuestion.h"

namespace sprout {

// Builds all pages once in Start and afterwards only switches them on and off. It reads the lists
// of the GradeController above it, so mistakes reported after Start would get no page.
class MistakeController : public Component {
 public:
  void Start() override;
  void OnNextButtonClick() { Turn(1); }
  void OnLastButtonClick() { Turn(-1); }

 private:
  DESCRIBED;
  void InitMistakeQuestions();
  void AddPage(const SharedQuestion& question, int place, std::optional<int> subQuestionIndex);
  void Turn(int step);
  Task TurnToMistake(int questionIndex);
  void ShowPage();
  void OpenButtons(bool isOpen);

  Ref<Text> m_CurrentIndexText, m_MistakeNumText;
  Ref<Button> m_NextButton, m_LastButton;
  Ref<Object> m_AddOrderObject;
  // One entry for each page, in the order of the test. `m_CurrentQuestionIndex` is an index into
  // this list, not the index of a question.
  std::vector<Ref<Object>> m_MistakeAnswerList;
  int m_CurrentQuestionIndex = 0;
};

DESCRIBE(MistakeController, Field(m_CurrentIndexText), Field(m_MistakeNumText), Field(m_NextButton),
         Field(m_LastButton), Field(m_AddOrderObject), Method(OnNextButtonClick), Method(OnLastButtonClick));

void MistakeController::Start() {
  // The pages must exist first, because both the total and ShowPage depend on the list.
  InitMistakeQuestions();
  m_MistakeNumText->text = std::to_string(m_MistakeAnswerList.size());
  ShowPage();
}

void MistakeController::InitMistakeQuestions() {
  const GradeController& screen = *Ref(object->GetAbove<GradeController>());
  int place = 0;
  for (const SharedQuestion& question : screen.FalseQuestionInformations) {
    // Link and Classify questions get a page for each wrong part from the loop below. A wrong
    // Choice question and a Classify question with two wrong boxes make three pages together.
    if (question->questionType != QuestionType::Link && question->questionType != QuestionType::Classify)
      AddPage(question, place, {});
    for (auto& mistake : screen.SubMistakeInformations)
      if (mistake.questionIndex == question->questionIndex)
        AddPage(question, place, mistake.subQuestionIndex);
    // Counts questions and not pages, so all pages of one question get the same place.
    ++place;
  }
}

void MistakeController::AddPage(const SharedQuestion& question, int place,
                                std::optional<int> subQuestionIndex) {
  Object* page = Create("Prefabs/Test/Grade/Mistake/MistakeAnswer", m_AddOrderObject);
  page->Child("Tittle")->Get<Text>()->text = question->questionName;
  // Creates the same question twice, first with the child's answer and then with the correct one,
  // each under its own part of the page.
  for (bool isTrueAnswer : {false, true})
    GradeQuestion::Create(question, place, true, page->Child(isTrueAnswer ? "TrueAnswer" : "FalseAnswer"))
        ->InitSubQuestionByIndex(subQuestionIndex, isTrueAnswer);
  m_MistakeAnswerList.push_back(page);
}

void MistakeController::Turn(int step) {
  const int wanted = m_CurrentQuestionIndex + step;
  // Taps beyond either end are ignored before the buttons are locked. With three pages, a step
  // forward from index 2 would give 3 and is dropped.
  if (wanted < 0 || wanted >= std::ssize(m_MistakeAnswerList)) return;
  OpenButtons(false);
  // Runs the change of pages as a task of the grade screen. A task of the review panel would stop when the
  // panel is hidden.
  object->GetAbove<GradeController>()->StartTask(TurnToMistake(wanted));
}

Task MistakeController::TurnToMistake(int questionIndex) {
  // Must be set before ShowPage, which takes the page, the number and the look of the buttons from
  // it.
  m_CurrentQuestionIndex = questionIndex;
  ShowPage();
  // The buttons stay locked for a moment after the change, so that quick taps do not rush through
  // several pages.
  co_await Seconds{0.2};
  OpenButtons(true);
}

void MistakeController::ShowPage() {
  m_CurrentIndexText->text = std::to_string(m_CurrentQuestionIndex + 1);
  for (int i = 0; auto& page : m_MistakeAnswerList) page->SetActive(i++ == m_CurrentQuestionIndex);
  // A button that leads nowhere is only dimmed and can still be tapped. Turn is what stops the
  // step.
  m_LastButton->object->groupAlpha = m_CurrentQuestionIndex > 0 ? 1 : 0.4f;
  m_NextButton->object->groupAlpha = m_CurrentQuestionIndex + 1 < std::ssize(m_MistakeAnswerList) ? 1 : 0.4f;
}

void MistakeController::OpenButtons(bool isOpen) {
  m_NextButton->interactable = isOpen;
  m_LastButton->interactable = isOpen;
}

}  // namespace sprout
