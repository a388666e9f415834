#pragma once
// Lays out the levels of one page of the map, once their lists are up to date.
#include "engine/core/Object.h"

namespace sprout {

class MLevelItem;

class MLevelListUI : public Component {
 public:
  Ref<Object> levelObj;  // the levels are its children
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
  Ref<MLevelItem> itemBehaviour;  // the last one
};

}  // namespace sprout
