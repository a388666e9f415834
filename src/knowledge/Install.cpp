#include "knowledge/Install.h"

#include "lessons/modules/LiteracyLessons.h"
#include "platform/SubAppBehaviour.h"
#include "progress/play_time/PlayTimeLimit.h"

namespace sprout::knowledge {
namespace {

class Knowledge : public SubAppBehaviour {
 public:
  PlayTime* PlayClock() override { return &KnowStudyTimeService::getInstance(); }
  LessonFlow* Lessons() override { return &LiteracyLessonFlow(); }
};

}  // namespace

void Install() {
  static Knowledge behaviour;
  InstallSubApp(AppType::Knowledge, behaviour);
}

}  // namespace sprout::knowledge
