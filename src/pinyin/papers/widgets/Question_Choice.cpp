// A test question with blanks. Each blank has its own row of cards, and the child drags one of them onto the
// blank.
#include "engine/core/Type.h"
#include "pinyin/papers/widgets/QuestionWidget.h"

namespace sprout {

// A test question of type Choice, in which every blank has its own picture.
class Question_Choice : public QuestionWidget {
 protected:
  void InitQuestion() override {
    m_SubquestionList = AddSubQuestions<SubQuestion_Choice>("Prefabs/Test/Question-Choice/SubQuestion");
    LayOut(m_SubquestionList, "SubLayoutLocation", 8);
    AddOptions(m_SubquestionList.size() == 1);
  }
  // Returns the `SortIndex` to store in the child's answer; -1 if the order doesn't matter.
  virtual int SortIndexOf(const Word&) const { return -1; }
  void AddOptions(bool isOnly);

  std::vector<Ref<SubQuestion_Choice>> m_SubquestionList;

 private:
  bool Press(Object& hit) override;
  void OnTouchMoved(Vec2 point) override;
  void Release(Vec2 point) override;
  void SaveAnswer();
  SubQuestion_Choice* PlaceOf(const Word& word) const;

  Ref<Word_Choice> m_UsingWord;
  Ref<SubQuestion_Choice> m_UsingSubQuestion;
};

// A test question of type DoubleChoice, in which all blanks share one picture.
class Question_DoubleChoice : public Question_Choice {
  void InitQuestion() override {
    m_SubquestionList = AddSubQuestions<SubQuestion_Choice>("Prefabs/Test/Question_DoubleChoice/SubQuestion");
    LayOut(m_SubquestionList, "SubLayoutLocation", 6);
    object->Child("Picture")->Get<SubQuestion>()->InitSubQuestionInformation(
        m_Information->subQuestionList[0]);
    AddOptions(false);
  }
  int SortIndexOf(const Word& word) const override { return word.info.sortIndex; }
};

DESCRIBE(Question_Choice);
DESCRIBE(Question_DoubleChoice);

SubQuestion_Choice* Question_Choice::PlaceOf(const Word& word) const {
  for (auto& sub : m_SubquestionList)
    if (sub->SubQuestionIndex() == word.info.subQuestionIndex) return sub;
  return nullptr;
}

void Question_Choice::AddOptions(bool isOnly) {
  const auto words = AddWords<Word_Choice>("Prefabs/Test/Question-Choice/Word");
  // All cards get the same text size, because a card with larger text would look like the right answer.
  float textSize = 1000;
  for (auto& word : words) textSize = std::min(textSize, word->TextSize());
  for (auto& word : words) {
    word->SetTextSize(textSize);
    if (SubQuestion_Choice* sub = PlaceOf(*word)) word->object->SetParent(sub->object);
    word->Rest(0.6f);
  }
  for (auto& sub : m_SubquestionList) {
    sub->OpenLayout(isOnly);
    for (auto& word : words)
      if (PlaceOf(*word) == sub.get() && word->info.sortIndex == 0)
        m_TrueAnswer.push_back(TrueAnswer(*word, 0));
  }
}

bool Question_Choice::Press(Object& hit) {
  m_UsingWord = hit.Get<Word_Choice>();
  if (!m_UsingWord) return false;
  m_UsingWord->OnTouchBegan();
  m_UsingSubQuestion = PlaceOf(*m_UsingWord);
  return true;
}

void Question_Choice::OnTouchMoved(Vec2 point) {
  if (!m_UsingSubQuestion) return;
  const bool snaps = m_UsingSubQuestion->LineBounds().Contains(point);
  m_UsingWord->object->SetPosition(snaps ? m_UsingSubQuestion->LocationPoint() : point);
}

void Question_Choice::Release(Vec2 point) {
  m_UsingWord->OnTouchEnded();
  if (!m_UsingSubQuestion) return m_UsingWord->MoveBack();
  if (m_UsingSubQuestion->LineBounds().Contains(point)) {
    m_UsingSubQuestion->SetWord(m_UsingWord);
    PlayTouchEffect();
  } else {
    m_UsingWord->MoveBack();
    m_UsingSubQuestion->RemoveWord(m_UsingWord);
  }
  SaveAnswer();
}

void Question_Choice::SaveAnswer() {
  m_PlayerAnswer.clear();
  for (auto& sub : m_SubquestionList)
    if (Word* word = sub->UsingWord())
      m_PlayerAnswer.push_back(GivenAnswer(sub->SubQuestionIndex(), *word, SortIndexOf(*word)));
  CheckComplete(m_PlayerAnswer.size() >= m_TrueAnswer.size());
}

}  // namespace sprout
