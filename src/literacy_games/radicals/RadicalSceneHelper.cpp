/*
 * Starts a radical's game and serves its script while the game runs. Nearly everything depends on
 * `ItemId`, which must be set before `LoadScene`: it selects the package, the folder and the
 * skeleton. Work that takes time is tied to the component from `Host`, so its callbacks are
 * dropped once the scene is gone. File names from the script pass through `OwnFile` before they
 * are used.
 */
#include "literacy_games/radicals/RadicalSceneHelper.h"

#include "accounts/Membership.h"
#include "engine/files/Files.h"
#include "lessons/LessonFlow.h"
#include "lessons/LevelSceneHelper.h"
#include "lessons/PackageScene.h"
#include "literacy_games/FolderSkeleton.h"
#include "literacy_games/radicals/RadicalLists.h"
#include "navigation/loading/LoadControllers.h"
#include "platform/ApplicationUtil.h"
#include "platform/GoldTypes.h"
#include "resources/lists/GenericResService.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"
#include "ui/SceneParts.h"
#include "ui/animation/DragonBonesCache.h"

namespace sprout {
namespace RadicalSceneHelper {
namespace {

// Returns the component that runs the delayed tasks of this file. It is destroyed with the scene, which ends
// its tasks.
Component& Host() {
  // The reference becomes empty when the scene destroys the object, so the next scene gets a new
  // one.
  static Ref<ResumableTaskAdaptor> host;
  if (!host) host = Object::Create("RadicalTasks")->Add<ResumableTaskAdaptor>();
  return *host;
}

// Returns the path of a file in the lesson's folder. Throws an exception if `name`, which comes from a
// script, leads out of this folder.
std::string OwnFile(const std::string& name) {
  if (!Paths::StaysInside(name)) throw std::invalid_argument(name + " does not belong to this lesson");
  return GetConfigPath() + name;
}

// Takes the callback by value, because the coroutine outlives the call that started it. For lesson
// 12 it loads the skeleton "Gold_12". If loading or building fails, it ends without calling back.
Task BuildCard(int cardIndex, std::function<void(int, Armature*)> callback) {
  const std::string dataName = "Gold_" + std::to_string(ItemId);
  if (!co_await LoadFolderSkeleton(GetConfigPath() + "GameWord/", dataName)) co_return;
  if (Armature* card = ZefFactory::zefFactory().Build("adsuaiwosd", dataName)) callback(cardIndex, card);
}

}  // namespace

void LoadScene(std::string sceneName, bool immediately) {
  auto& lessons = SideResService::getInstance();
  auto& shared = GenericResService::getInstance();
  const auto lesson = lessons.GetResInfo(ItemId);
  // A lesson without a record counts as not shared and falls back to its own package.
  const bool isShared = lesson && lesson->GenericId >= 1;
  // With a `GenericId` of 3, lesson 12 loads item 3 of the shared packages; with 0, it loads item
  // 12 of the radicals' packages.
  const auto load = PackageScene{.packages = isShared ? static_cast<PackageList&>(shared) : lessons,
                                 .itemId = isShared ? lesson->GenericId : ItemId,
                                 .sceneName = std::move(sceneName),
                                 .hasScript = true,
                                 .cover = LoadingType::TransitionPlay,
                                 .back = ActionBack}
                        .MakeLoad();
  // Skeleton animations are stored under the lesson's name, even if its scene comes from a shared package.
  load->ModuleName = lessons.ModuleName;
  // This is the lesson's id as well, not that of the shared package that was passed above.
  load->LevelId = ItemId;
  QueueLoad(load, immediately);
}

void GoLoading() { LoadingCtrl::getInstance().GoLoading(); }

void ActionBack() {
  GameManager::Instance().HideBtnBack();
  LeaveLessonTo("PlayerChineseRadical", LoadBackSceneCtrl().LoadSceneType);
}

void Complete() {
  using namespace ApplicationUtil;
  // The gold is noted under the lesson's id before `ActionBack` leaves the game.
  SetGoldNumTemp(GoldTypeChineseStroke, GoldNum05, ItemId);
  ActionBack();
}

bool EnablePlayBgAudio() { return LevelSceneHelper::EnablePlayBgAudio(); }
int UserId() { return Membership.UserId(); }
// Callers append file names directly, so the path has to end with a separator.
std::string GetConfigPath() { return SideResService::getInstance().GetItemPath(ItemId); }

void FetchAgain() { SideResService::getInstance().Forget(ItemId); }
std::string ReadText(std::string name) { return ReadFile(OwnFile(name)).ValueOr(""); }

void PlayAudioStreamingAssets(AudioSource* source, std::string audioPath, Action callback) {
  // The script passes the name without folder and extension: "a" becomes "Audio/a.mp3". A name
  // that leads out of the folder throws here, before any task starts.
  const std::string file = OwnFile("Audio/" + audioPath + ".mp3");
  Host().StartTask(AudioHelper::PlayDownloadAudio(source, file, [host = Ref(&Host()), callback] {
    if (host && callback) callback();
  }));
}

void AudioEffectCallback(float time, Action callback) {
  // Without a callback there is nothing to wait for, so no timer is started.
  if (callback) After(time, std::move(callback), &Host());
}

void CreateSprite(std::function<void(Asset<Picture>)> callback) {
  // The path is built before the work starts, so a later change of `ItemId` doesn't affect it. A
  // missing file yields empty data, which fails to decode and ends in the warning below.
  Work([file = GetConfigPath() +
               "Audio/PPImage.png"] { return Picture::Decode(ReadFile(file).ValueOr(""), file); },
       [host = Ref(&Host()), callback](Result<std::shared_ptr<Picture>> picture) {
         if (!picture) LogWarning("Error Downloading Texture2D {}", picture.error().detail);
         else if (host && callback) callback(*picture);
       });
}

// Returns at once; the card arrives through the callback, and `cardIndex` tells the script which
// request it belongs to.
void CreateCard(int cardIndex, std::function<void(int, Armature*)> callback) {
  Host().StartTask(BuildCard(cardIndex, std::move(callback)));
}

void ShowGoldCollector(int gold_count, int anim, Action sender) {
  LevelSceneHelper::ShowGoldCollector(gold_count, anim, std::move(sender));
}

}  // namespace RadicalSceneHelper

DESCRIBE_NAMESPACE(RadicalSceneHelper, Global(ItemId), Function(LoadScene), Function(GoLoading),
                   Function(ActionBack), Function(Complete), Function(EnablePlayBgAudio), Function(UserId),
                   Function(GetConfigPath), Function(FetchAgain), Function(ReadText),
                   Function(PlayAudioStreamingAssets), Function(AudioEffectCallback), Function(CreateSprite),
                   Function(CreateCard), Function(ShowGoldCollector));

}  // namespace sprout
