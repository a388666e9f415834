#pragma once
// A question that the child answers in a pinyin test. It creates its pictures and cards when it is first
// shown, and stores the child's answers and the correct ones. When it is complete for the first time, the
// test goes on to the next question.
#include "pinyin/papers/Question.h"
#include "pinyin/papers/widgets/SubQuestion.h"

namespace sprout {

class QuestionController;

class QuestionWidget : public Question {
 public:
  void Start() override;
  void Update() override;

  std::vector<Answer> m_PlayerAnswer, m_TrueAnswer;

 protected:
  virtual void InitQuestion() = 0;
  // Called when the child touches `hit`; returns true if the child can now drag something.
  virtual bool Press(Object& hit) = 0;
  virtual void OnTouchMoved(Vec2 point) = 0;
  virtual void Release(Vec2 point) = 0;

  // Functions that create the parts and cards of the question. The created objects are named "Sub" and "Word"
  // plus their index.
  SubQuestion* AddSubQuestion(std::string_view path, const SubQuestionInformation& info);
  Word* AddWord(std::string_view path, size_t place);
  template <class T>
  std::vector<Ref<T>> AddSubQuestions(std::string_view path) {
    std::vector<Ref<T>> all;
    for (auto& info : m_Information->subQuestionList)
      all.push_back(&dynamic_cast<T&>(*AddSubQuestion(path, info)));
    return all;
  }
  template <class T>
  std::vector<Ref<T>> AddWords(std::string_view path) {
    std::vector<Ref<T>> all;
    for (size_t i = 0; i < m_Information->questionWordList.size(); ++i)
      all.push_back(&dynamic_cast<T&>(*AddWord(path, i)));
    return all;
  }
  template <class T>
  void LayOut(const std::vector<Ref<T>>& items, std::string_view anchor, float size) {
    std::vector<Ref<Object>> row;
    for (auto& item : items) row.push_back(item->object);
    LayOutObjects(row, anchor, size);
  }

  Answer GivenAnswer(int subQuestionIndex, const Word& word, int sortIndex = -1) const;
  Answer TrueAnswer(const Word& word, int sortIndex = -1) const;
  void CheckComplete(bool isComplete);
  void PlayTouchEffect() const;
  static Object* HitTest();

 private:
  void LayOutObjects(const std::vector<Ref<Object>>& row, std::string_view anchor, float size);
  void SetQuestionTittle();
  void OnPress();

  Ref<QuestionController> m_Controller;
  bool m_IsFirstTime = true, movesOn = false;
};

}  // namespace sprout
