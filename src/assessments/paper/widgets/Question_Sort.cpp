// The child puts cards onto the four-line grid: all in the order of their records (Sort), or three that are
// drawn from them in any order (Select).
#include <numeric>

#include "assessments/paper/widgets/Placing.h"
#include "assessments/paper/widgets/QuestionWidget.h"
#include "engine/core/Type.h"

namespace sprout {

// Press() takes a card out of the answer, Drag() moves it, and Release() adds it again if it lies
// on the grid. Drag() and Release() use m_TouchingWord unchecked, so they may run only after
// Press() has returned true.
class Question_Sort : public QuestionWidget {
  void Build() override;
  bool Press(Object& hit) override;
  void Drag(Vec2 point) override;
  void Release(Vec2 point) override;
  void UpdateAnswer();
  bool IsSort() const { return m_Information->questionType == QuestionType::Sort; }

  // m_AllWords holds the cards on the screen, m_AnswerWords those on the grid, from left to right
  // once UpdateAnswer() has run.
  std::vector<Ref<Word_Sort>> m_AllWords, m_AnswerWords;
  Ref<Word_Sort> m_TouchingWord;
};

DESCRIBE(Question_Sort);

void Question_Sort::Build() {
  std::vector<size_t> places(m_Information->questionWordList.size());
  std::iota(places.begin(), places.end(), 0);
  if (!IsSort()) {
    // Shuffling the indices and keeping the first few draws cards without repeats: 3, 0, 4, 1, 2
    // becomes 3, 0, 4. There must be at least SelectedCards records, since resize() would
    // otherwise append zeros.
    Chance::Shuffle(places);
    places.resize(QuestionInformation::SelectedCards);
  }
  for (size_t place : places) {
    m_AllWords.push_back(&dynamic_cast<Word_Sort&>(*AddWord("Prefabs/Test/Question-Sort/Word", place)));
    m_TrueAnswer.push_back(TrueAnswer(*m_AllWords.back()));
  }

  // The true answers were collected above in the order of the records, so this changes only where
  // the cards lie.
  if (IsSort()) SwapShuffle(m_AllWords);
  LayOut(m_AllWords, "LayoutLocation", IsSort() ? 5 : 5.5f);
  const float sortScale = places.size() <= 3 ? 1 : 0.7f;
  for (auto& word : m_AllWords) {
    word->Rest(IsSort() ? sortScale : 0.5f);
    word->Tilt();
  }
}

bool Question_Sort::Press(Object& hit) {
  m_TouchingWord = hit.Get<Word_Sort>();
  if (!m_TouchingWord) return false;
  m_TouchingWord->OnTouchBegan();
  // A lifted card no longer counts as placed, and Drag() doesn't treat it as an obstacle to
  // itself.
  std::erase(m_AnswerWords, m_TouchingWord);
  return true;
}

void Question_Sort::Drag(Vec2 point) {
  const PointLayer layer = WritingGrid::NearestLayer(point, true);
  if (layer == PointLayer::None) return m_TouchingWord->object->SetPosition(point);
  const float height = WritingGrid::HeightOf(layer), limit = WritingGrid::OusideX;
  // The card has to be at its new place before Bounds() is measured. PushAside() then finds an x,
  // between -limit and limit, that takes the other placed cards into account.
  m_TouchingWord->object->SetPosition({point.x, height});
  std::vector<Box> others;
  for (auto& word : m_AnswerWords) others.push_back(word->Bounds());
  m_TouchingWord->object->SetPosition({PushAside(m_TouchingWord->Bounds(), others, -limit, limit), height});
}

void Question_Sort::Release(Vec2) {
  m_TouchingWord->OnTouchEnded();
  // Uses the card's position instead of the release point, because Drag() may have moved the card
  // onto a line or aside.
  m_TouchingWord->PointLayer = WritingGrid::NearestLayer(m_TouchingWord->object->Position(), false);
  if (m_TouchingWord->PointLayer == PointLayer::None) {
    m_TouchingWord->MoveBack();
  } else {
    PlayTouchEffect();
    m_AnswerWords.push_back(m_TouchingWord);
  }
  UpdateAnswer();
}

void Question_Sort::UpdateAnswer() {
  std::ranges::stable_sort(m_AnswerWords, {}, [](auto& word) { return word->object->Position().x; });
  m_PlayerAnswer.clear();
  for (auto& word : m_AnswerWords) {
    // For Select, the index follows the order on the grid: cards at x = -200, 50 and 300 get 0, 1
    // and 2. For Sort, each card gets -1.
    const int sortIndex = IsSort() ? -1 : static_cast<int>(m_PlayerAnswer.size());
    m_PlayerAnswer.push_back(GivenAnswer(word->info.subQuestionIndex, *word, sortIndex));
    m_PlayerAnswer.back().PointLayer = word->PointLayer;
  }
  CheckComplete(m_PlayerAnswer.size() == m_AllWords.size());
}

}  // namespace sprout
