#pragma once
// The common part of a question on the paper and its printed form on the grade screen.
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
  int m_RandomIndex = 0;  // its place on the paper
};

}  // namespace sprout
