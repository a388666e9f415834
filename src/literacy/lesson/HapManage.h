#pragma once
// Gives a level's script the words of its "Config/LEVEL/config.txt". It survives scene changes, until the
// next one takes its place.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class HapManage : public Component {
 public:
  static HapManage* Instance() { return _instance; }
  int Scene_num = 0, Level_index = 0;
  std::vector<std::string> ReadList;

  void Read_Config();  // without a readable file the list is empty
  void Awake() override;

 private:
  static inline Ref<HapManage> _instance;
};

}  // namespace sprout
