#pragma once
// The grade screen of a pinyin test. It shows either the graded test or the review of the mistakes.
#include "engine/core/Object.h"
#include "pinyin/papers/grading/Grade.h"

namespace sprout {

class Toggle;

class GradeController : public Component {
 public:
  struct SubMistake {
    int questionIndex, subQuestionIndex;
  };

  void Report(const SharedQuestion& question, const Verdict& verdict);
  void OfferMistakes();
  void Awake() override;

  // The questions in which the child made mistakes, in the order of the test.
  std::vector<SharedQuestion> FalseQuestionInformations;
  std::vector<SubMistake> SubMistakeInformations;

 private:
  DESCRIBED;
  void OnToggleButtonClick(bool check) { StartTask(ChangeModule(!check)); }
  Task ChangeModule(bool isMistake);

  Ref<Object> m_ExaminationModule, m_MistakeModule;
  Ref<Toggle> m_MistakeGradeToggle;
};

}  // namespace sprout
