#include "english/word_shooting/list/EnglishZazariZuviSceneHelper.h"

#include <set>

#include "accounts/Membership.h"
#include "engine/files/Files.h"
#include "engine/scene/Scenes.h"
#include "english/word_shooting/list/EnglishZazariZuviResService.h"
#include "lessons/LessonFlow.h"
#include "lessons/PackageScene.h"
#include "navigation/loading/LoadControllers.h"
#include "ui/GameManager.h"

namespace sprout::EnglishZazariZuviSceneHelper {

static std::string sceneInUse;
// Pairs of a learner and a level. They tell which learner was already offered to write the level's letter.
static std::set<std::pair<int, int>> offered;

static EnglishZazariZuviResService& Levels() { return EnglishZazariZuviResService::getInstance(); }

static void Queue(std::shared_ptr<BaseLoadCtrl> load, LoadingType cover, bool immediately) {
  load->ActionBack = ActionBack;
  load->ActionReset = ActionReset;
  load->LoadSceneType = cover;
  QueueLoad(std::move(load), immediately);
}

void LoadVideo(std::string videoName, bool immediately) {
  LoadVideo(std::vector{std::move(videoName)}, immediately);
}

void LoadVideo(std::vector<std::string> videoNameList, bool immediately) {
  auto load = std::make_shared<LoadVideoSceneCtrl>();
  for (const std::string& name : videoNameList)
    load->VideoList.push_back(Levels().GetVideoFilePath(LevelId, name));
  load->VideoNameList = std::move(videoNameList);
  load->LevelId = LevelId;
  Queue(load, LoadingType::Transition1, immediately);
}

void LoadScene(std::string sceneName, bool immediately) {
  sceneInUse = sceneName;
  PackageScene{.packages = Levels(),
               .itemId = LevelId,
               .sceneName = std::move(sceneName),
               .cover = LoadingType::TransitionEnglish,
               .back = ActionBack,
               .reset = ActionReset}
      .Queue(immediately);
}

void LoadPackageScene(std::string sceneName, bool clearResource) {
  auto load = std::make_shared<LoadPackageSceneCtrl>();
  load->sceneName = std::move(sceneName);
  load->clearResources = clearResource;
  LoadingCtrl::getInstance().RemoveScene();
  Queue(load, LoadingType::TransitionEnglish, true);
}

void GoLoading() { LoadingCtrl::getInstance().GoLoading(); }

void ActionBack() {
  // If the child has left during the opening film, it couldn't write the letter yet. The letter is then
  // offered again next time.
  if (sceneInUse == "write_1" && Scenes::ActiveName() != sceneInUse)
    offered.erase({EnglishMembership.UserId(), LevelId});
  GameManager::Instance().HideBtnBack();
  LeaveLessonTo(IsNewMainScene ? SubApps::English.homeScene : "EnglishZazariZuviListScene",
                LoadingType::TransitionEnglish);
}

static void Begin(std::string scene) {
  LoadingCtrl::getInstance().RemoveScene();
  LoadVideo("talk_1.mp4", false);
  LoadScene(std::move(scene), true);
}

void ActionReset() { Begin(sceneInUse); }

void Enter(int levelId) {
  LevelId = levelId;
  const bool hasLetter = FileExists(Levels().GetAssetBundleFilePath(levelId, "write_1"));
  Begin(hasLetter && offered.emplace(EnglishMembership.UserId(), levelId).second ? "write_1" : "scene_1");
}

}  // namespace sprout::EnglishZazariZuviSceneHelper
