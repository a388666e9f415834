#pragma once
// Places the levels on one page of the literacy map, after their lists are updated.
#include "engine/core/Object.h"

namespace sprout {

class MLevelItem;

class MLevelListUI : public Component {
 public:
  Ref<Object> levelObj;  // the parent object of the levels
  Ref<Object> zefObj;    // the mascot
  int pages = 0;

  void RquestList();
  void BindingList();
  void RequestLevelResList();
  void RequestResComplete();
  void GoChineseLesson1();
  static std::string LoadFile(const std::string& filePath);

  void Awake() override;

 private:
  DESCRIBED;
  void RequestLevels();
  Ref<MLevelItem> itemBehaviour;  // the last level on the page
};

}  // namespace sprout
