/*
 * Runs a question in the test: sets it up, follows the pointer, creates its parts and words, and
 * builds answers from them. The state lies in the QuestionController. A press that Press accepts
 * changes it to DoingTest, Update then passes on each movement, and letting go ends in Release
 * with the state back at None. CheckComplete does not turn the page itself but sets `movesOn`,
 * which Update acts on as soon as the state is None.
 */
#include "pinyin/papers/widgets/QuestionWidget.h"

#include "engine/physics/HitShapes.h"
#include "pinyin/papers/QuestionController.h"
#include "ui/lists/MyLayout.h"

namespace sprout {

void QuestionWidget::Start() {
  m_Controller = object->GetAbove<QuestionController>();
  // The question must be set before Start, because both calls below read it.
  if (!m_Information) throw EmptyReference();
  InitQuestion();
  SetQuestionTittle();
}

void QuestionWidget::SetQuestionTittle() {
  object->Child("tittle_BG/tittle")->Get<SpriteView>()->picture =
      Load<Picture>(m_Information->questionNamePath);
}

void QuestionWidget::Update() {
  // A reference, so assigning to it changes the state in the controller itself.
  QuestionState& state = m_Controller->QuestionState;
  if (state == QuestionState::None && Pointer::WentDownOnWorld()) {
    OnPress();
  } else if (state == QuestionState::DoingTest) {
    // Also runs in the frame in which the pointer is let go, so the last position is handled
    // before Release.
    OnTouchMoved(Pointer::World());
    if (Pointer::IsDown()) return;
    // Reset before Release, so that a state set during Release is not overwritten here.
    state = QuestionState::None;
    Release(Pointer::World());
  }
  // Shows the next question when the current one is complete. Waits until the current one has slid in,
  // because a question may be complete from the start.
  if (state == QuestionState::None && std::exchange(movesOn, false)) m_Controller->TurnNextQuestion();
}

void QuestionWidget::OnPress() {
  Object* hit = HitTest();
  if (!hit) return;
  // DoingTest begins only if Press accepts the object. Otherwise a tap on the picture of a part
  // plays its animation, and the state stays as it is.
  if (Press(*hit)) m_Controller->QuestionState = QuestionState::DoingTest;
  else if (auto* sub = hit->GetAbove<SubQuestion>(); sub && sub->IsPicture(hit)) sub->OnAnimationClick();
}

Object* QuestionWidget::HitTest() {
  DeepBox* box = Shapes::DeepAt(Pointer::World());
  // Nothing under the pointer gives null, which OnPress takes as a press to ignore.
  return box ? box->object : nullptr;
}

SubQuestion* QuestionWidget::AddSubQuestion(std::string_view path, const SubQuestionInformation& info) {
  Ref<Object> made = Create(path, object);
  made->SetName(fmt::format("Sub{}", info.subQuestionIndex));
  Ref<SubQuestion> sub = made->Get<SubQuestion>();
  sub->InitSubQuestionInformation(info);
  return sub;
}

Word* QuestionWidget::AddWord(std::string_view path, size_t place) {
  Ref<Object> made = Create(path, object);
  made->SetName(fmt::format("Word{}", place));
  Ref<Word> word = made->Get<Word>();
  // `place` is used without a range check, so it must be a valid index of the word list.
  word->InitInformation(m_Information->questionWordList[place]);
  return word;
}

void QuestionWidget::LayOutObjects(const std::vector<Ref<Object>>& row, std::string_view anchor, float size) {
  MyLayout::Get(object->Child(anchor))->OpenLayout(row, size, false, false);
}

// Fills in what all types have in common. The height and the mark for right or wrong keep their
// default values.
Answer QuestionWidget::GivenAnswer(int subQuestionIndex, const Word& word, int sortIndex) const {
  return {.QuestionIndex = QuestionIndex(),
          .SubQuestionIndex = subQuestionIndex,
          .QuestionType = m_Information->questionType,
          .SortIndex = sortIndex,
          .AnswerString = word.info.answerString};
}

Answer QuestionWidget::TrueAnswer(const Word& word, int sortIndex) const {
  // Uses the part to which the word itself belongs, while GivenAnswer takes the part from its
  // caller.
  Answer answer = GivenAnswer(word.info.subQuestionIndex, word, sortIndex);
  answer.IsPlayerAnswerTrue = true;
  return answer;
}

void QuestionWidget::CheckComplete(bool isComplete) {
  // The first-time flag is used up only when the question is really complete. If the child changes
  // an answer later and completes the question again, the page does not turn by itself.
  if (isComplete && std::exchange(m_IsFirstTime, false)) movesOn = true;
}

void QuestionWidget::PlayTouchEffect() const {
  Armature* effect = m_Controller->m_TouchEffect;
  // The touch effect is optional, and without one nothing is played.
  if (!effect) return;
  effect->object->SetPosition(Pointer::World());
  effect->Play("1", 1);
}

}  // namespace sprout
