#pragma once
// An overlay for developers. It shows the size of the screen, the learner's id and any lines that other code
// adds.
#include <functional>
#include <string>

#include "engine/core/Object.h"
#include "engine/core/Type.h"
#include "engine/text/Text.h"

namespace sprout {

class InfoLogger : public Component {
 public:
  // Adds a line to the overlay. `provider` is called in each frame and returns the text of the line.
  static void AddLog(std::function<std::string()> provider);
  static void Clean();
  static std::string GetID();  // the learner's id with at least five digits
  void Update() override;

 private:
  Ref<Text> view;
  DESCRIBED;
};

}  // namespace sprout
