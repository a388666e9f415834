#pragma once
// The common base of a question in a pinyin test: the one that the child answers, and the graded one on the
// grade screen.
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
  int m_RandomIndex = 0;  // the question's position in the test
};

}  // namespace sprout
