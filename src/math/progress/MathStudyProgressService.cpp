#include "math/progress/MathStudyProgressService.h"

#include "accounts/Membership.h"
#include "engine/files/Files.h"
#include "math/progress/MathStudyProgressDal.h"
#include "platform/AppConst.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {
namespace {

using Level = StudyProgressInfo;
constexpr int LastLevel = MathAppConst::MaxLevelCount;
const ProgressProfile<Level> Profile{
    "LessonProgress", {&Level::Game, &Level::Star, &Level::Exam}, MathStudyProgressDal};

}  // namespace

MathStudyProgressService::MathStudyProgressService() : ProgressStore(Profile) {}

int MathStudyProgressService::StudyingLevel() const { return FirstNotDone(LastLevel); }

Level MathStudyProgressService::GetCurrentStudy() const {
  for (int level = 1; level <= LastLevel; ++level)
    if (const Level* begun = GetProgress(level); begun && (begun->Game != 1 || level == LastLevel))
      return *begun;
  return {.UserId = MathMembership.UserId(), .LevelId = 1};
}

void MathStudyProgressService::UpdateProgressForLevel(int levelId, StudyType studyType, int value, int star) {
  const bool isGame = studyType == StudyType::Game;
  const int exam = studyType == StudyType::Exam ? value : 0;
  if (!Raise(levelId,
             {{&Level::Game, isGame ? value : 0}, {&Level::Star, isGame ? star : 0}, {&Level::Exam, exam}}))
    return;
  AddNeedUpdateCloud(levelId);
  UpdateCloudProgress();
}

void MathStudyProgressService::ResetProgress(Callback callback) {
  ShowLoading("正在重置课程");
  MathStudyProgressDal.ResetProgress([self = Ref(this), callback](const ApiBoolValueInfo& reset) {
    GameManager& ui = GameManager::Instance();
    ui.HideLoading();
    if (reset.Data && self) {
      FileUtil::FinishSaving();
      if (auto gone = Delete(self->records.Path()); !gone) LogError("{}", gone.error().detail);
    }
    if (reset.Data) ui.ShowMsg("重置课程成功");
    else ui.ShowMsg(reset.ErrMsg.empty() ? "重置课程失败" : "重置课程失败:" + reset.ErrMsg);
    if (callback) callback(reset.Data);
  });
}

}  // namespace sprout
