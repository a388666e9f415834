#pragma once
// The grade screen: the marked paper and the review of its mistakes, of which one slides in for the other.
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

  // In the order of the paper.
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
