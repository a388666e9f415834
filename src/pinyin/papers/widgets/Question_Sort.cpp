// A test question in which the child puts cards onto a four-line grid. In a Sort question the cards have one
// right order. In a Select question the child gets three random cards, whose order doesn't matter.
#include <numeric>

#include "engine/core/Type.h"
#include "pinyin/papers/widgets/Placing.h"
#include "pinyin/papers/widgets/QuestionWidget.h"

namespace sprout {

// A card that is lifted from the grid stays in m_AnswerWords during the drag; only Release decides
// whether it remains an answer. Every release ends in UpdateAnswer, which builds m_PlayerAnswer
// anew from the positions of the cards.
class Question_Sort : public QuestionWidget {
  void InitQuestion() override;
  bool Press(Object& hit) override;
  void OnTouchMoved(Vec2 point) override { UpdateWordPoint(point); }
  void Release(Vec2 point) override;
  void LoadWordAboutSort();
  void LoadWordAboutSelect();
  void LoadWord(size_t place);
  void LayOutWords(float size, float scale);
  void UpdateWordPoint(Vec2 point);
  void SetPointLayer();
  void SaveAnswer(Word_Sort* answerWord);
  void RemoveAnswer(Word_Sort* answerWord);
  void UpdateAnswer();
  bool IsSort() const { return m_Information->questionType == QuestionType::Sort; }

  // m_AllWords holds the cards in play, m_AnswerWords those of them that lie on the grid, without
  // duplicates and sorted from left to right by UpdateAnswer.
  std::vector<Ref<Word_Sort>> m_AllWords, m_AnswerWords;
  Ref<Word_Sort> m_TouchingWord;
};

DESCRIBE(Question_Sort);

void Question_Sort::InitQuestion() { IsSort() ? LoadWordAboutSort() : LoadWordAboutSelect(); }

void Question_Sort::LoadWordAboutSort() {
  for (size_t place = 0; place < m_Information->questionWordList.size(); ++place) LoadWord(place);
  // Comes after loading, so m_TrueAnswer keeps the order of questionWordList while the cards are
  // shown in another one.
  SwapShuffle(m_AllWords);
  LayOutWords(5, 0.7f);
}

void Question_Sort::LoadWordAboutSelect() {
  std::vector<size_t> places(m_Information->questionWordList.size());
  std::iota(places.begin(), places.end(), 0);
  Chance::Shuffle(places);
  // Keeps the first places of the shuffled list: with a listCount of 3, {4, 1, 0, 3, 2} becomes
  // {4, 1, 0}. The question needs at least listCount cards, because resize would fill a shorter
  // list with zeros and load card 0 again.
  places.resize(QuestionInformation::listCount);
  for (size_t place : places) LoadWord(place);
  LayOutWords(5.5f, 0.5f);
}

// Adds the true answer together with the card, so a Select question expects only the cards that
// were drawn. The cast throws if the prefab has another kind of card.
void Question_Sort::LoadWord(size_t place) {
  m_AllWords.push_back(&dynamic_cast<Word_Sort&>(*AddWord("Prefabs/Test/Question-Sort/Word", place)));
  m_TrueAnswer.push_back(TrueAnswer(*m_AllWords.back()));
}

void Question_Sort::LayOutWords(float size, float scale) {
  LayOut(m_AllWords, "LayoutLocation", size);
  for (auto& word : m_AllWords) {
    word->Rest(scale);
    word->Tilt();
  }
}

bool Question_Sort::Press(Object& hit) {
  m_TouchingWord = hit.Get<Word_Sort>();
  if (!m_TouchingWord) return false;
  m_TouchingWord->OnTouchBegan();
  return true;
}

void Question_Sort::UpdateWordPoint(Vec2 point) {
  const PointLayer layer = WritingGrid::NearestLayer(point, true);
  // Away from the grid the card simply follows the finger.
  if (layer == PointLayer::None) return m_TouchingWord->object->SetPosition(point);
  const float height = WritingGrid::HeightOf(layer), limit = WritingGrid::OusideX;
  // Puts the card at the finger first, because Bounds below depends on where the card is.
  // PushAside then gives the final x, between -limit and limit.
  m_TouchingWord->object->SetPosition({point.x, height});
  std::vector<Box> others;
  // Leaves out the dragged card, which may still be in m_AnswerWords and would otherwise be pushed
  // aside by itself.
  for (auto& word : m_AnswerWords)
    if (word != m_TouchingWord) others.push_back(word->Bounds());
  m_TouchingWord->object->SetPosition({PushAside(m_TouchingWord->Bounds(), others, -limit, limit), height});
}

void Question_Sort::Release(Vec2) {
  m_TouchingWord->OnTouchEnded();
  // Has to come before the test below, which reads the layer set here.
  SetPointLayer();
  if (m_TouchingWord->m_PointLayer == PointLayer::None) {
    m_TouchingWord->MoveBack();
    RemoveAnswer(m_TouchingWord);
  } else {
    PlayTouchEffect();
    SaveAnswer(m_TouchingWord);
  }
}

// Goes by the position of the card and not by the finger, since UpdateWordPoint may have moved the
// card to a line of the grid.
void Question_Sort::SetPointLayer() {
  m_TouchingWord->m_PointLayer = WritingGrid::NearestLayer(m_TouchingWord->object->Position(), false);
}

void Question_Sort::SaveAnswer(Word_Sort* answerWord) {
  // A card that was only moved within the grid is still in the list and must not be added twice.
  if (!std::ranges::count(m_AnswerWords, Ref(answerWord))) m_AnswerWords.push_back(answerWord);
  UpdateAnswer();
}

void Question_Sort::RemoveAnswer(Word_Sort* answerWord) {
  std::erase(m_AnswerWords, Ref(answerWord));
  UpdateAnswer();
}

void Question_Sort::UpdateAnswer() {
  // Puts the answers in reading order: cards at x = 2, -1.5 and 0.4 are stored as -1.5, 0.4, 2.
  // The order in which the child placed them doesn't matter.
  std::ranges::stable_sort(m_AnswerWords, {}, [](auto& word) { return word->object->Position().x; });
  m_PlayerAnswer.clear();
  for (auto& word : m_AnswerWords) {
    const int sortIndex = IsSort() ? -1 : static_cast<int>(m_PlayerAnswer.size());
    m_PlayerAnswer.push_back(GivenAnswer(word->info.subQuestionIndex, *word, sortIndex));
    m_PlayerAnswer.back().PointLayer = word->m_PointLayer;
  }
  // Complete when every card in play lies on the grid, whether or not the answer is right.
  CheckComplete(m_PlayerAnswer.size() == m_AllWords.size());
}

}  // namespace sprout
