#include "math/Install.h"

#include "lessons/LevelSceneHelper.h"
#include "math/MathLoginJump.h"
#include "math/lessons/MathLessons.h"
#include "math/packages/MathLevelListInfoService.h"
#include "math/progress/MathSceneProgressService.h"
#include "math/progress/MathStudyProgressService.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/SubAppBehaviour.h"
#include "progress/play_time/PlayTimeLimit.h"

namespace sprout::math {
namespace {

class Math : public SubAppBehaviour {
 public:
  void Enter(std::shared_ptr<SubAppEntry> entry) override {
    MathLoginJump::onMathLoginJump(std::move(entry));
  }
  bool OpenHome() override {  // also at the end of a rest
    PackageSceneHelper::LoadScene(std::string(SubApps::Of(AppType::Math).homeScene), true);
    return true;
  }

  LessonFlow* Lessons() override { return &lessons; }
  void LeaveLesson() override { lessons.CloseLevelTool(); }

  PlayTime* PlayClock() override { return &MathStudyTimeService::getInstance(); }
  void HideForRest() override { lessons.HideLevelToolNoStatus(); }
  void ShowAfterRest() override {
    if (LevelSceneHelper::isShowingLevelTool) LevelSceneHelper::ShowLevelTool();
  }

  void Logout() override {
    MathStudyProgressService::DestoryInstance();
    MathSceneProgressService::DestoryInstance();
    MathLevelListInfoService::DestoryInstance();
  }
  void ForgetProgress() override {
    MathStudyProgressService::getInstance().Forget();
    MathSceneProgressService::getInstance().ResetProgress();
  }

 private:
  MathLessons lessons;
};

}  // namespace

void Install() {
  static Math behaviour;
  InstallSubApp(AppType::Math, behaviour);
}

}  // namespace sprout::math
