// A test question with lines on which some cards already lie. The child adds the missing cards.
#include "engine/core/Type.h"
#include "pinyin/papers/widgets/Placing.h"
#include "pinyin/papers/widgets/QuestionWidget.h"

namespace sprout {

// The WordList of each line is the only record of which cards lie there. Press takes the card out
// of it, Release puts it into the line under the finger, and SaveAnswer derives the answers from
// these lists.
class Question_Supplement : public QuestionWidget {
  void InitQuestion() override;
  bool Press(Object& hit) override;
  void OnTouchMoved(Vec2 point) override;
  void Release(Vec2 point) override;
  void SaveAnswer();
  // returns the cards that belong on the line `sub`, including those that already lie there at first
  std::vector<Ref<Word_Choice>> WordsOf(const SubQuestion& sub) const;
  SubQuestion_Supplement* LineAt(Vec2 point) const;
  bool IsPlaced(const Word* word) const;

  std::vector<Ref<SubQuestion_Supplement>> m_SubquestionList;
  std::vector<Ref<Word_Choice>> m_WordList;
  Ref<Word_Choice> m_UsingWord;
};

DESCRIBE(Question_Supplement);

void Question_Supplement::InitQuestion() {
  m_SubquestionList = AddSubQuestions<SubQuestion_Supplement>("Prefabs/Test/Question-Supplement/SubQuestion");
  const int subLength = static_cast<int>(m_SubquestionList.size());
  LayOut(m_SubquestionList, "SubLayoutLocation", subLength < 3 ? 7 : 6);
  m_WordList = AddWords<Word_Choice>("Prefabs/Test/Question-Supplement/Word");

  for (auto& sub : m_SubquestionList) {
    auto words = WordsOf(*sub);
    // Cards must be added before OpenLayout, which arranges what it finds in WordList.
    for (auto& word : words)
      if (word->isPreSetWord()) sub->AddWord(word);
    sub->OpenLayout(subLength);
    std::ranges::stable_sort(words, {}, [](auto& word) { return word->info.sortIndex; });
    // Cards that lie there from the start count as true answers too, because SaveAnswer also
    // includes them in the child's answers.
    for (auto& word : words) m_TrueAnswer.push_back(TrueAnswer(*word, word->info.sortIndex));
  }

  // Works on a copy, since WordsOf needs m_WordList with all cards.
  auto free = m_WordList;
  std::erase_if(free, [](auto& word) { return word->isPreSetWord(); });
  SwapShuffle(free);
  LayOut(free, "WordLayoutLocation", 5);
  for (auto& word : free) word->Rest(1);
  // Stores the cards that already lie on the lines, so that m_PlayerAnswer is right before the
  // first touch.
  SaveAnswer();
}

std::vector<Ref<Word_Choice>> Question_Supplement::WordsOf(const SubQuestion& sub) const {
  auto words = m_WordList;
  std::erase_if(words, [&](auto& word) { return word->info.subQuestionIndex != sub.SubQuestionIndex(); });
  return words;
}

// Returns the line of cards at `point`. Where two lines overlap a little, returns the nearer one.
SubQuestion_Supplement* Question_Supplement::LineAt(Vec2 point) const {
  // Compares only x. With lines at x = -2 and 2, a finger at 0.5 is 2.5 and 1.5 away, so the
  // second line is chosen and then tested for containing the point. There must be at least one
  // line.
  auto distance = [&](auto& sub) { return std::abs(sub->LocationPoint().x - point.x); };
  auto& nearest = *std::ranges::min_element(m_SubquestionList, {}, distance);
  return nearest->LineBounds().Contains(point) ? nearest.get() : nullptr;
}

// Looks at all lines, so a card on the wrong line counts as placed.
bool Question_Supplement::IsPlaced(const Word* word) const {
  return std::ranges::any_of(m_SubquestionList, [&](auto& sub) {
    return std::ranges::count(sub->WordList, word, &Ref<Word>::get) > 0;
  });
}

bool Question_Supplement::Press(Object& hit) {
  m_UsingWord = hit.Get<Word_Choice>();
  // Cards that lie there from the start can't be lifted.
  if (!m_UsingWord || m_UsingWord->isPreSetWord()) return false;
  m_UsingWord->OnTouchBegan();
  // While it is dragged, the card is on no line. So OnTouchMoved doesn't have to leave it out of
  // the obstacles, and Release can't add it twice.
  for (auto& sub : m_SubquestionList) std::erase(sub->WordList, Ref<Word>(m_UsingWord));
  return true;
}

void Question_Supplement::OnTouchMoved(Vec2 point) {
  SubQuestion_Supplement* sub = LineAt(point);
  if (!sub) return m_UsingWord->object->SetPosition(point);
  const float height = sub->LocationPoint().y;
  // Gives the card its place under the finger before PushAside, which needs its bounds there to
  // find a free x between the two ends of the line.
  m_UsingWord->object->SetPosition({point.x, height});
  std::vector<Box> others;
  for (auto& word : sub->WordList) others.push_back(word->Bounds());
  const Box line = sub->LineBounds();
  m_UsingWord->object->SetPosition({PushAside(m_UsingWord->Bounds(), others, line.x, line.Right()), height});
}

void Question_Supplement::Release(Vec2 point) {
  if (SubQuestion_Supplement* sub = LineAt(point)) {
    // AddWord sorts by the position that OnTouchMoved gave the card, which can differ from `point`
    // if the card was pushed aside.
    sub->AddWord(m_UsingWord);
    PlayTouchEffect();
  } else {
    m_UsingWord->MoveBack();
  }
  SaveAnswer();
  m_UsingWord->OnTouchEnded();
}

void Question_Supplement::SaveAnswer() {
  m_PlayerAnswer.clear();
  bool isComplete = true;
  for (auto& sub : m_SubquestionList) {
    // Places start at 0 on each line: two cards on the first line get 0 and 1, and the first card
    // on the next line gets 0 again.
    int place = 0;
    for (auto& word : sub->WordList)
      m_PlayerAnswer.push_back(GivenAnswer(sub->SubQuestionIndex(), *word, place++));
    // Only cards that belong to some line have to be placed. A card whose subQuestionIndex matches
    // no line may stay in the row.
    for (auto& word : WordsOf(*sub)) isComplete = isComplete && IsPlaced(word);
  }
  CheckComplete(isComplete);
}

}  // namespace sprout
