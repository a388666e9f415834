#pragma once
// The common base of the questions in a pinyin test. Some classes show a question that the child answers,
// others the graded question on the grade screen.
#include "engine/core/Object.h"
#include "pinyin/papers/Answer.h"

namespace sprout {

class Question : public Component {
 public:
  void InitQuestionInformation(SharedQuestion information, int randomIndex) {
    m_Information = std::move(information);
    m_RandomIndex = randomIndex;
  }
  const SharedQuestion& Information() const { return m_Information; }
  int QuestionIndex() const { return m_Information->questionIndex; }

 protected:
  SharedQuestion m_Information;
  int m_RandomIndex = 0;  // the question's place in the random order of the test
};

}  // namespace sprout
