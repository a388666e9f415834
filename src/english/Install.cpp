#include "english/Install.h"

#include "english/lessons/EnglishLessons.h"
#include "platform/SubAppBehaviour.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "progress/rewards/GoldService.h"

namespace sprout::english {
namespace {

class English : public SubAppBehaviour {
 public:
  LessonFlow* Lessons() override { return &EnglishLessonFlow(); }
  PlayTime* PlayClock() override { return &EnglishStudyTimeService::getInstance(); }
  void Logout() override { GoldService::DropLedger(); }
};

}  // namespace

void Install() {
  static English behaviour;
  InstallSubApp(AppType::English, behaviour);
}

}  // namespace sprout::english
