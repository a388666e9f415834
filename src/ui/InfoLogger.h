#pragma once
// Lines for developers over the screen: its size, who is logged in, and what others add.
#include <functional>
#include <string>

#include "engine/core/Object.h"
#include "engine/core/Type.h"
#include "engine/text/Text.h"

namespace sprout {

class InfoLogger : public Component {
 public:
  static void AddLog(std::function<std::string()> provider);  // asked in every frame
  static void Clean();
  static std::string GetID();  // with at least five digits
  void Update() override;

 private:
  Ref<Text> view;
  DESCRIBED;
};

}  // namespace sprout
