/*
 * Connects the English lessons to the shared lesson flow. For each part, a film is requested
 * first, then a load object is filled with the running lesson's files, the ways back and again,
 * and what to do about a damaged package, and StartLoading begins with it. The cards come first,
 * then the speaking exercise, the lesson's own game and finally the reward screen. The functions
 * read the shared LevelId when they run, so it must be set before any part is started.
 */
#include "english/lessons/EnglishLessons.h"

#include "english/progress/EnglishStudyProgressService.h"
#include "lessons/LessonFlow.h"
#include "lessons/LevelHotPatchCtrl.h"
#include "lessons/LevelSceneHelper.h"
#include "navigation/loading/LoadControllers.h"
#include "platform/AppConst.h"
#include "resources/lists/EnglishLevelResService.h"
#include "resources/queues/LevelBGDownload.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

using namespace LevelSceneHelper;

EnglishLevelResService& Levels() { return EnglishLevelResService::getInstance(); }

// Prepares a load object but doesn't start it, so callers can still change its fields. The package
// is stored in ActionDamaged, so damage to the cards marks only the Card package. The lesson isn't
// stored there: FetchAgain reads LevelId when the damage is reported.
std::shared_ptr<LoadHotPatchCtrl> NewLoad(std::string sceneName, std::string assets,
                                          EnglishLevelResType package = EnglishLevelResType::Game) {
  auto load = std::make_shared<LoadHotPatchCtrl>();
  load->ModuleName = EnglishAppConst::LevelModuleName;
  load->LevelId = LevelId;
  load->AssetPath = std::move(assets);
  load->SceneName = std::move(sceneName);
  load->ActionBack = ActionBack;
  load->ActionReset = ActionReset;
  load->LoadSceneType = LoadingType::TransitionEnglish;
  load->ActionDamaged = [package] { FetchAgain(package); };
  return load;
}

class EnglishLessons : public LessonFlow {
 public:
  EnglishLessons() : LessonFlow(LoadingType::TransitionEnglish) {}

  // Unlike the cards and the speaking exercise, the lesson's own game also brings its scene file
  // and its code, so both paths are added here.
  void LoadScene(std::string sceneName) override {
    auto load = NewLoad(sceneName, Levels().GetAssetBundleFilePath(LevelId, "levelresources"));
    load->ScenePath = Levels().GetAssetBundleFilePath(LevelId, sceneName);
    load->AssemblyPath = Levels().GetDllFilePath(LevelId);
    StartLoading(load);
  }
  // The loading type passed in is ignored; NewLoad's choice holds for English lessons.
  void LoadScene(std::string sceneName, LoadingType) override { LoadScene(std::move(sceneName)); }
  std::string VideoPath(const std::string& name) const override {
    return Levels().GetVideoFilePath(LevelId, name);
  }
  void VideoDamaged() override { FetchAgain(EnglishLevelResType::Video); }
  bool HasCompleted(int levelId) const override {
    return EnglishStudyProgressService::getInstance().CompleteGame(levelId);
  }

  void ActionBack() override {
    GameManager::Instance().HideBtnBack();
    LeaveLessonTo(SubApps::English.homeScene, Transition);
  }
  void ActionReset() override {
    LoadingCtrl::getInstance().RemoveScene();
    LoadCardScene();
  }

  void Complete() override {
    LoadVideo("scene_4.mp4", false);
    auto load = std::make_shared<LoadPackageSceneCtrl>();
    load->sceneName = "EnglishLevelOverScene";
    // Inside this class the short names would mean the methods above, so the helpers need their
    // full names.
    load->ActionBack = LevelSceneHelper::ActionBack;
    load->ActionReset = LevelSceneHelper::ActionReset;
    load->NoAddBackButton = false;
    load->NoAlertMsg = true;
    StartLoading(load);
  }
};

}  // namespace

LessonFlow& EnglishLessonFlow() {
  static EnglishLessons flow;
  return flow;
}

void FetchAgain(EnglishLevelResType package) { Levels().FetchAgain(LevelId, package); }

// The package is marked before the wait, while LevelId still names the lesson that lacks it. The
// loop then keeps `next` from starting a new loading while another is still running.
Task PassOverDamaged(EnglishLevelResType package, Action next) {
  LogWarning("English lesson {} lacks a part", LevelId);
  FetchAgain(package);
  co_await Seconds{1};
  while (LoadingCtrl::getInstance().IsLoading) co_await NextFrame{};
  next();
}

namespace LevelSceneHelper {

void LoadCardScene() {
  // Playing again also starts here, so coins from an earlier round aren't counted twice.
  Gold = 0;
  LoadVideo(std::vector<std::string>{"scene_1.mp4", "lesson.mp4"}, false);
  auto load = NewLoad("ClickCard", Levels().GetCardAssetBundleFilePath(LevelId, "levelresources"),
                      EnglishLevelResType::Card);
  load->clearMainResources = true;
  load->LoadSceneType = LoadingType::TransitionCard;
  StartLoading(load);
  // Queues the following lesson while this one is played: lesson 7 queues lesson 8.
  EnglishLevelBGDownload::getInstance().AddItem(LevelId + 1);
}

void LoadReadScene() {
  LoadVideo("scene_2.mp4", false);
  auto load = NewLoad("FollowTalk", Levels().GetAssetBundleFilePath(LevelId, "levelresources"));
  load->clearMainResources = true;
  StartLoading(load);
}

void LoadGameScene() { LoadVideoAndScene("scene_3.mp4", "scene_1"); }

}  // namespace LevelSceneHelper
}  // namespace sprout
