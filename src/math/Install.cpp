#include "math/Install.h"

#include "platform/SubAppBehaviour.h"
#include "progress/play_time/PlayTimeLimit.h"

namespace sprout::math {
namespace {

class Math : public SubAppBehaviour {
 public:
  PlayTime* PlayClock() override { return &MathStudyTimeService::getInstance(); }
};

}  // namespace

void Install() {
  static Math behaviour;
  InstallSubApp(AppType::Math, behaviour);
}

}  // namespace sprout::math
