/*
 * Starts literacy levels directly and times the creation of a template. Both ways into a level
 * store its number in LevelSceneHelper before they load a scene. Exams take up to two detours on
 * the way: a login if there is none, and a download for levels above the built-in ones.
 */
#include "accounts/Membership.h"
#include "engine/core/Log.h"
#include "engine/scene/Template.h"
#include "lessons/LevelSceneHelper.h"
#include "literacy/login/LiteracyLogin.h"
#include "literacy/map/LevelPackages.h"
#include "platform/SubApp.h"
#include "resources/lists/LevelCatalogue.h"
#include "ui/Say.h"

namespace sprout {

// Inclusive: level 18 opens at once, while level 19 goes through the download queue.
constexpr int LastBuiltInExam = 18;

// Opens a literacy level without the home screen, and measures how long a template takes to load.
class TestScript : public Component {
 public:
  void ClickTest(int levelId) {
    LevelSceneHelper::LevelId = levelId;
    LevelSceneHelper::LoadFirstScene();
  }
  // Opens a literacy test level. The home screen has no button for it.
  void ClickExam(int levelId) {
    if (Membership.IsLogin()) return OpenExam(levelId);
    ChineseMergeManagerKdv::getInstance().OnChineseLoginKdv({}, [self = Ref(this), levelId](bool ok) {
      if (ok && self) self->OpenExam(levelId);
    });
  }
  void OpenExam(int levelId) {
    // Takes the level as an argument so that it can be called directly and also serve as the
    // queue's handler. The page may be gone when a download ends, hence the check.
    auto open = [self = Ref(this)](int level) {
      if (!self) return;
      LevelSceneHelper::LevelId = level;
      LevelSceneHelper::LoadExam();
    };
    if (levelId <= LastBuiltInExam) return open(levelId);
    LevelListInfo level;
    level.LevelId = levelId;
    level.LevelType = LevelType::Exam;
    auto queue = std::make_shared<BatchDownloadQueue>();
    queue->LevelId = levelId;
    // If the packages can't be added, the error is shown and the queue isn't started.
    if (auto added = AddLevelPackages(*queue, level, [](auto...) {}); !added)
      return ShowMsg(added.error().message);
    queue->OnQueueComplete.Add(open);
    queue->OnQueueQuit.Add([](int, std::string message) { ShowMsg(message); });
    queue->Start();
  }
  void ClickAnimTest() {
    // A steady clock isn't affected by changes to the system time. The logged value is in
    // milliseconds and covers just the Create call.
    const auto begin = std::chrono::steady_clock::now();
    Create("Prefabs/Test/themeTest", object);
    const std::chrono::duration<double, std::milli> time = std::chrono::steady_clock::now() - begin;
    LogInfo("ReadFileCallback totalTime={:.2f}", time.count());
  }
};
DESCRIBE(TestScript, Method(ClickTest), Method(ClickExam), Method(ClickAnimTest));

}  // namespace sprout
