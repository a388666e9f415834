#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/text/Text.h"
#include "engine/ui/Progress.h"

namespace sprout {

// Handles the buttons of the scene "EngineScene", in which developers can try parts of the engine.
class EngineDemo : public Component {
 public:
  void Count(int by) { counter->SetText(std::to_string(count += by)); }
  void Show(float part) { bar->Set(part / 10); }
  Ref<Text> counter;
  Ref<ProgressBar> bar;

 private:
  int count = 0;
};
DESCRIBE(EngineDemo, Field(counter), Field(bar), Method(Count), Method(Show));

}  // namespace sprout
