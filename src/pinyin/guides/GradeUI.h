#pragma once
// Asks a parent to rate the application in the store.
#include "engine/core/Object.h"

namespace sprout {

class GradeUI : public Component {
 public:
  void OnClickGrade();
  void OnClickGradeClose() { object->SetActive(false); }
  void OnClickCompleteClose() { object->SetActive(false); }
  void Start() override;

  bool isComplete = false;  // true if the child has finished the whole pinyin course

 private:
  DESCRIBED;
  Ref<Object> grade, gradeComplete;
};

}  // namespace sprout
