#pragma once
// An overlay for developers with the size of the screen, the learner and any added lines.
#include <functional>
#include <string>

#include "engine/core/Object.h"
#include "engine/core/Type.h"
#include "engine/text/Text.h"

namespace sprout {

class InfoLogger : public Component {
 public:
  // Adds a line, whose text `provider` returns in each frame.
  static void AddLog(std::function<std::string()> provider);
  static void Clean();
  static std::string GetID();  // the learner's id with at least five digits
  void Update() override;

 private:
  Ref<Text> view;
  DESCRIBED;
};

}  // namespace sprout
