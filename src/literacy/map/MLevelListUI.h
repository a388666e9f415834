#pragma once
// Places the levels on a page of the literacy map. Updates the lists of levels and packages before.
#include "engine/core/Object.h"

namespace sprout {

class MLevelItem;

class MLevelListUI : public Component {
 public:
  Ref<Object> levelObj;  // the parent object of all levels' buttons
  Ref<Object> zefObj;    // the mascot that marks the child's current level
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
  Ref<MLevelItem> itemBehaviour;  // the button of the last level on the page
};

}  // namespace sprout
