/*
 * Decides which films and which scene come next in the running lesson. The Enter functions record
 * the lesson first, then queue films in `videoList` and put the following scene into
 * `NextSceneName`. LoadVideoSceneForList then opens either the film player or the loading scene,
 * depending on whether there is a film to play. A film start with a transition takes two steps:
 * GoVideoScene asks for the transition, and FinishShowTransition opens the player when the message
 * arrives. `VisitScene` can divert this path to the home screen.
 */
#include "pinyin/lessons/LevelManager.h"

#include "engine/files/Files.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/lessons/LessonService.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"
#include "platform/MsgConst.h"

namespace sprout {
namespace {

using enum LevelResTypeSpell;
// Sent along with the transition and compared in FinishShowTransition, so that transitions for
// other receivers don't start the films.
constexpr const char* Receiver = "LevelManager";

LevelResListServiceSpell& Packages() { return LevelResListServiceSpell::getInstance(); }

// Returns the index of the loading screen that the device shows for a lesson. Five lessons share one loading
// screen.
int MaskOf(int levelId) { return ApplicationUtilSpell::GetCategory(levelId) - 1; }

// Hides the lesson's pause button, because it can't pause the film player, which has its own buttons.
void ShowFilms() {
  if (GameManagerSpell* ui = GameManagerSpell::Instance()) ui->HideBtnBack();
  ApplicationUtilSpell::GoVideoScene();
}

}  // namespace

LevelManager::LevelManager()
    : covered(Bus::Listen(MsgConstSpell::FinishShowTransition, [this](std::string receiver) {
                FinishShowTransition(receiver);
              }).Lasting()) {}

void LevelManager::Enter(const LocalLevelResInfo& resInfo) {
  // Without this, films queued for an earlier lesson could still be in the list.
  videoList.clear();
  LevelName = resInfo.LevelIdentify();
  LevelId = LevelSceneHelper::LevelId = resInfo.LevelId;
}

void LevelManager::EnterLevel(const LocalLevelResInfo& resInfo) {
  Enter(resInfo);
  const std::string firstWriting = LevelResListServiceSpell::SceneFile(LevelId, "writescene_1");
  // Enter must have run by now, because NoCheckFileExist looks at this object's `LevelId`.
  const bool writes =
      LessonService::getInstance().CheckHaveWrite(LevelId) &&
      (Packages().NoCheckFileExist() || FileExists(Packages().GetResourcePath(LevelId, Write, firstWriting)));
  videoList = {"open.mp4", "lesson_1.mp4"};
  // The film "scene_1.mp4" introduces the first game, so it is left out here if a writing scene
  // comes before that game.
  if (!writes) videoList.push_back("scene_1.mp4");
  LoadVideoSceneForList(writes ? "writescene_1" : "scene_1", false);
  SpellMergeManager::getInstance().StatisticsCourseClick();
}

void LevelManager::EnterScene(const LocalLevelResInfo& resInfo) {
  Enter(resInfo);
  // A film has the same name as its scene: "scene_2" is preceded by "scene_2.mp4". The caller must
  // set `NextSceneName` beforehand.
  LoadVideoScene(NextSceneName + ".mp4", NextSceneName, false);
}

void LevelManager::EnterWriteScene(const LocalLevelResInfo& resInfo, int writeIndex) {
  Enter(resInfo);
  if (!LessonService::getInstance().CheckIsSecondWrite(writeIndex))
    return LoadNextScene("writescene_1", false);
  // Finds the first scene of the second writing activity. The first activity teaches three letters. In some
  // packages each letter has two scenes, so the second activity begins with scene 7 instead of 4.
  const auto scenes =
      std::ranges::count_if(ListFolder(Packages().GetResourceDir(LevelId, Write)),
                            [](auto& name) { return name.ends_with(LevelResListServiceSpell::SceneEnding); });
  // With a `writeIndex` of 6, a package of 12 scenes gives "writescene_7", and one of 6 scenes
  // gives "writescene_4", since 6 < 6 is false. The bundles of lesson 1 lack the counted ending,
  // so the count stays 0 there.
  LoadNextScene(writeIndex < scenes ? "writescene_7" : "writescene_4", false);
}

// If this returns true, the change to the home screen has already been requested, so callers must
// return without opening anything else.
bool LevelManager::LeavesChosenScene() const {
  if (VisitScene != VisitSceneType::CompleteScene) return false;
  ApplicationUtilSpell::GoMainScene(true);
  return true;
}

void LevelManager::LoadNextScene(std::string sceneName) {
  if (LeavesChosenScene()) return;
  GameManagerSpell* ui = GameManagerSpell::Instance();
  if (!ui) return LoadNextScene(std::move(sceneName), false);
  NextSceneName = std::move(sceneName);
  ui->ShowTransitionNativeForGame("Game", MaskOf(LevelId));
}

// Doesn't call LeavesChosenScene, unlike the overload above; callers that need that check make it
// first.
void LevelManager::LoadNextScene(std::string sceneName, bool) {
  NextSceneName = std::move(sceneName);
  if (GameManagerSpell* ui = GameManagerSpell::Instance()) ui->HideButtonBar();
  AndroidHelper::LoadSceneSpell("LoadingScene", false);
}

bool LevelManager::HasVideo(const std::string& name) const {
  return FileExists(Packages().GetVideoPath(LevelId, name));
}

void LevelManager::LoadVideoScene(std::string videoName, std::string nextSceneName, bool showTransition) {
  videoList.clear();
  if (LeavesChosenScene()) return;
  // For this scene the queue stays empty, which makes LoadVideoSceneForList go to the scene
  // without a film.
  const bool isLeftOut = LevelId == 1 && nextSceneName == "scene_3";
  if (!isLeftOut) videoList.push_back(std::move(videoName));
  LoadVideoSceneForList(std::move(nextSceneName), showTransition);
}

void LevelManager::LoadVideoSceneForList(std::string nextSceneName, bool showTransition) {
  NextSceneName = nextSceneName;
  // The queue is tested first, because NoCheckFileExist is also true for an empty queue and would
  // open the player with nothing to play.
  if (!videoList.empty() && (Packages().NoCheckFileExist() || checkVideoExist()))
    GoVideoScene(showTransition);
  else LoadNextScene(std::move(nextSceneName), false);
}

void LevelManager::CompleteLevel(std::string videoName) {
  videoList.clear();
  if (LeavesChosenScene()) return;
  // Must follow the check above. Set earlier, it would overwrite CompleteScene, and a single
  // chosen game would end with the trophy.
  VisitScene = VisitSceneType::GoMainScene;
  videoList = {std::move(videoName), std::string(AppConstSpell::TrailerMp4)};
  LoadVideoSceneForList(std::string(AppConstSpell::CupScene), true);
}

void LevelManager::GoVideoScene(bool showTransition) {
  GameManagerSpell* ui = GameManagerSpell::Instance();
  // ShowFilms isn't called here, but only once the transition has reported back. Without a
  // GameManagerSpell there is no transition to wait for, so the films open directly.
  if (showTransition && ui) ui->ShowTransitionNative(false, Receiver, MaskOf(LevelId));
  else ShowFilms();
}

void LevelManager::FinishShowTransition(const std::string& receiver) {
  if (receiver == Receiver) ShowFilms();
}

bool LevelManager::checkVideoExist() {
  // Stops at the first film that exists and leaves its index in `checkIndex`; if none exists, the
  // index equals the length of the queue.
  for (checkIndex = 0; checkIndex < videoList.size(); ++checkIndex)
    if (HasVideo(videoList[checkIndex])) return true;
  return false;
}

// Goes by the start of the name, in lower case: "writescene_4" gives Write. Names that match no
// prefix, such as "scene_1" or an empty one, give Game.
LevelResTypeSpell LevelManager::GetScenetype(std::string sceneName) {
  for (auto [prefix, type] : {std::pair{"write", Write}, {"read", Read}, {"spell", Spell}, {"exam", Exam}})
    if (sceneName.starts_with(prefix)) return type;
  return Game;
}

std::string LevelManager::GetGameCommonPath() const {
  const std::string script = Packages().GetLevelDllPath(LevelId, Game);
  // Folder is applied twice to drop the file name and then "dll", so for lesson 7 the result ends
  // in "Level7/Common/".
  return Paths::Folder(Paths::Folder(script)) + "/Common/";
}

bool LevelManager::IsNewWriteVersion() const {
  if (LevelId == 1) return true;
  const auto package = Packages().GetResInfo(LevelId, Write);
  // A missing package counts as version 0 and therefore as the older kind. The limits themselves
  // are excluded: lesson 7 needs more than 1.2, so "1.2" gives false and "1.3" true. Lessons not
  // named below always give false.
  const float version = package ? DataConverter::ToFloat(package->LocalVersion, 0) : 0;
  if (LevelId == 5 || LevelId == 7 || (LevelId >= 13 && LevelId <= 18)) return version > 1.2f;
  return (LevelId == 2 || LevelId == 3 || LevelId == 10) && version > 1.1f;
}

// Default arguments aren't part of a function's type, so the shorter forms of the Load functions
// are listed as signatures of their own.
DESCRIBE(LevelManager, Function(getInstance), Function(GetScenetype), Global(Star), Field(LevelName),
         Field(LevelId), Field(VisitScene), Field(NextSceneName), Method(EnterLevel), Method(EnterScene),
         Method(EnterWriteScene), Method(LoadNextScene, void(std::string), void(std::string, bool)),
         Method(LoadVideoScene, void(std::string, std::string), void(std::string, std::string, bool)),
         Method(LoadVideoSceneForList, void(std::string), void(std::string, bool)), Method(CompleteLevel),
         Method(GoVideoScene), Method(checkVideoExist), Method(GetVideoList), Method(SetVideoList),
         Method(GetNextSceneType), Method(GetGameCommonPath), Method(IsNewWriteVersion));

}  // namespace sprout
