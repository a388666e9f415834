#pragma once
// Gives the script of a level its list of words, which is read from the level's file "config.txt". The object
// survives scene changes, until the next level creates a new one.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class HapManage : public Component {
 public:
  static HapManage* Instance() { return _instance; }
  int Scene_num = 0, Level_index = 0;
  std::vector<std::string> ReadList;

  void Read_Config();  // reads the list of words; if the file can't be read, the list stays empty
  void Awake() override;

 private:
  static inline Ref<HapManage> _instance;
};

}  // namespace sprout
