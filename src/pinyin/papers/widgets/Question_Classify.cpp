// A test question with cards above a row of boxes. The child drags each card into the box where it belongs.
#include "engine/core/Type.h"
#include "pinyin/papers/widgets/QuestionWidget.h"

namespace sprout {

class Question_Classify : public QuestionWidget {
  void InitQuestion() override;
  bool Press(Object& hit) override;
  void OnTouchMoved(Vec2 point) override;
  void Release(Vec2 point) override;
  void SavePlayerAnswer();
  void Aim(SubQuestion_Classify* box);

  // clang-format off
  static constexpr std::array<Vec2, QuestionInformation::MostClassifyCards> m_WordPointList{{
      {-3.59f, 1.3f}, {-3.38f, -0.12f}, {-1.91f, 1.23f}, {-1.42f, -0.05f}, {-0.02f, 1.18f},
      {0, 0}, {1.73f, -0.12f}, {2.03f, 1.13f}, {3.44f, 0.02f}, {3.92f, 1.16f}}};
  // clang-format on

  std::vector<Ref<SubQuestion_Classify>> m_SubQuestionList;
  Ref<Word_Classify> m_TouchingWord;
  // The box that is highlighted because the child holds a card over it.
  Ref<SubQuestion_Classify> m_SettingSubQuestion;
};

DESCRIBE(Question_Classify);

void Question_Classify::InitQuestion() {
  m_SubQuestionList = AddSubQuestions<SubQuestion_Classify>("Prefabs/Test/Question-Classify/SubQuestion");
  LayOut(m_SubQuestionList, "SubQuestionLayout", 8);

  auto spots = m_WordPointList;
  Chance::Shuffle(spots);
  const auto words = AddWords<Word_Classify>("Prefabs/Test/Question-Classify/Word");
  for (size_t i = 0; i < words.size(); ++i) {
    words[i]->object->SetLocalPosition(spots.at(i));
    words[i]->Rest(1);
  }
  for (auto& box : m_SubQuestionList)
    for (auto& word : words)
      if (word->info.subQuestionIndex == box->SubQuestionIndex()) m_TrueAnswer.push_back(TrueAnswer(*word));
}

bool Question_Classify::Press(Object& hit) {
  m_TouchingWord = hit.Get<Word_Classify>();
  if (!m_TouchingWord) return false;
  m_TouchingWord->OnTouchBegan();
  for (auto& box : m_SubQuestionList) std::erase(box->m_SettedWordList, Ref<Word>(m_TouchingWord));
  return true;
}

// Returns the box onto which a card was dragged. If the card overlaps two boxes, the one under the child's
// finger counts.
void Question_Classify::OnTouchMoved(Vec2 point) {
  m_TouchingWord->object->SetPosition(point);
  SubQuestion_Classify* target = nullptr;
  for (auto& box : m_SubQuestionList)
    if (box->Bounds().Contains(point) || (!target && box->Bounds().Overlaps(m_TouchingWord->Bounds())))
      target = box;
  Aim(target);
}

void Question_Classify::Aim(SubQuestion_Classify* box) {
  if (m_SettingSubQuestion.get() == box) return;
  if (m_SettingSubQuestion) m_SettingSubQuestion->RestSubQuestion();
  m_SettingSubQuestion = box;
  if (box) box->Light(true);
}

void Question_Classify::Release(Vec2) {
  m_TouchingWord->OnTouchEnded();
  if (m_SettingSubQuestion) {
    PlayTouchEffect();
    m_TouchingWord->MoveWord(m_SettingSubQuestion->GetOrderPoint());
    m_SettingSubQuestion->m_SettedWordList.push_back(m_TouchingWord);
  } else {
    m_TouchingWord->MoveBack();
  }
  Aim(nullptr);
  SavePlayerAnswer();
}

void Question_Classify::SavePlayerAnswer() {
  m_PlayerAnswer.clear();
  for (auto& box : m_SubQuestionList)
    for (auto& word : box->m_SettedWordList)
      m_PlayerAnswer.push_back(GivenAnswer(box->SubQuestionIndex(), *word));
  CheckComplete(m_PlayerAnswer.size() == m_TrueAnswer.size());
}

}  // namespace sprout
