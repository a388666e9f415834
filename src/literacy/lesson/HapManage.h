#pragma once
// Provides a level's script with the words from its "Config/LEVEL/config.txt". The object survives scene
// changes until the next one replaces it.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class HapManage : public Component {
 public:
  static HapManage* Instance() { return _instance; }
  int Scene_num = 0, Level_index = 0;
  std::vector<std::string> ReadList;

  void Read_Config();  // leaves the list empty if the file can't be read
  void Awake() override;

 private:
  static inline Ref<HapManage> _instance;
};

}  // namespace sprout
