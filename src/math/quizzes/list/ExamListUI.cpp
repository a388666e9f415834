// The list of mathematics quizzes, eight on a page. A quiz is unlocked when the game of its level was
// completed.
#include "math/progress/MathStudyProgressService.h"
#include "math/quizzes/list/ExamListItem.h"
#include "math/quizzes/list/ExamSceneHelper.h"
#include "navigation/packages/PackageListScreen.h"
#include "platform/ApplicationUtil.h"
#include "platform/DeepLink.h"
#include "platform/TextFormats.h"
#include "progress/stats/StatsService.h"
#include "ui/Say.h"

namespace sprout {
namespace {

constexpr PackageKind Exams{
    .packages = []() -> PackageSource& { return ExamListResService::getInstance(); },
    .titles = TitlesOf<MathExamListService>,
    .listTexts = {"正在获取同步测试列表", "获取同步测试列表信息失败"},
    .packageTexts = {"正在获取同步测试资源信息", "获取同步测试资源信息失败"},
    .mainFile = "resource_android/levelresources",
    .mainFileName = "同步测试资源",
    .tellsFailures = true,
};

// The distances fit together: a step of 235.2 minus the card width of 206 leaves a gap of 29.2,
// the same as the left margin. Vertically, 292 minus 252 leaves 40. If the card size changes,
// `step` must change with it.
constexpr PackageListLook ExamLook{
    .app = AppType::Math,
    .grid = {.pageTemplate = "MathPrefabs/ExamList/ExamListPage",
             .cardTemplate = "MathPrefabs/ExamList/ExamListItem",
             .columns = 4,
             .cardSize = {206, 252},
             .firstCard = {29.2f, 40},
             .step = {235.2f, 292}},
};

}  // namespace

// Supplies what is special to quizzes, while PackageListScreen runs the list itself through these
// overrides.
class ExamListUI : public PackageListScreen {
 public:
  ExamListUI() : PackageListScreen(Exams, ExamLook) {}

 private:
  // Asks the service on each call instead of keeping a copy, so the number of cards and their
  // contents come from the same list.
  static const std::vector<MathExamListInfo>& examList() {
    return MathExamListService::getInstance().GetList();
  }
  int CardCount() const override { return int(examList().size()); }
  void CountVisit() const override { StatsService::getInstance().ModuleClick(StatsService::Exam); }

  PackageCard& Fill(Object& card, int index) const override {
    // The card template must carry an ExamListItem, and `index` must be below CardCount(), since
    // neither is checked. The pictures with the numbers count from 1, so index 0 loads "num1".
    auto* item = card.Get<ExamListItem>();
    item->InitUI(examList()[index], std::to_string(index + 1));
    return *item;
  }

  bool CheckPermissions(int itemId) const override {
    if (AreAllExamsOpen() || MathStudyProgressService::getInstance().CompleteGame(itemId)) return true;
    ShowMsg("需要学习完第" + ApplicationUtil::GetChineseNum(itemId) + "关，才能解锁这个测试关卡");
    return false;
  }

  void GoBack() const override {
    // Forgets the link that has unlocked all quizzes, so that they are locked again next time.
    DeepLink::Take("math_exam");
    PackageListScreen::GoBack();
  }

  void Open(int examId) override {
    // Here exam.LevelId is the quiz's id, and exam.Level() the id of its level. A quiz with
    // LevelId 12 and SceneId "5" sets the helper's ItemId to 12 and its LevelId to 5. Both are set
    // before LoadScene, which reads ItemId for the package.
    for (const MathExamListInfo& exam : examList())
      if (exam.LevelId == examId) ExamSceneHelper::LevelId = exam.Level();
    ExamSceneHelper::ItemId = examId;
    ExamSceneHelper::LoadScene("scene_1", true);
    StatsService::getInstance().ModuleClick(StatsService::Exam, examId);
  }
};
DESCRIBE(ExamListUI, Base(PackageListScreen));

}  // namespace sprout
