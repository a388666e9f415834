/*
 * Loads what the next scene of a pinyin lesson needs and then switches to it. Awake() chooses the
 * way by the scene's name; the loaders answer with messages, each of which sets a flag and tries
 * the next step. CheckComplete() announces when everything is there, and switches by itself if
 * `IsAutoChangeScene` is set; otherwise a film or the loading screen asks for the change.
 * `isChangingScene` lets only one switch through, and GiveUp() ends the process at the first
 * error.
 */
#include "pinyin/lessons/LevelBehaviour.h"

#include "engine/device/HostDevice.h"
#include "engine/files/Files.h"
#include "engine/scene/PackageRights.h"
#include "lessons/LoadHotPatchCtrl.h"
#include "lessons/script/AppDomainBll.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/lessons/DragonBonesCacheSpell.h"
#include "pinyin/lessons/LevelManager.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"
#include "platform/MsgConst.h"
#include "resources/loading/BundleRegistry.h"

namespace sprout {
namespace {

using enum LevelResTypeSpell;
constexpr int GoldForScene = 5;
// Update() counts a held scene as loaded from this progress on, without waiting for 1.
constexpr float ReadyProgress = 0.89f;

LevelManager& Lesson() { return LevelManager::getInstance(); }
LevelResListServiceSpell& Packages() { return LevelResListServiceSpell::getInstance(); }

// Returns the path of a file in the same package as the next scene.
std::string PathOf(std::string_view fileName) {
  return Packages().GetResourcePath(Lesson().LevelId, Lesson().GetNextSceneType(), fileName);
}

// Builds the bundle's name from the kind of package: a game gives "levelresources", writing gives
// "writeresources", and kinds that aren't listed, such as training, give plain "resources".
std::string ResourceBundleOf(LevelResTypeSpell type) {
  for (auto [known, key] :
       {std::pair{Game, "level"}, {Spell, "spell"}, {Write, "write"}, {Read, "read"}, {Exam, "exam"}})
    if (type == known) return std::string(key) + "resources";
  return "resources";
}

// False for names that contain one of the four words: "scene_2" is course content, "scenea_2"
// isn't.
bool IsCourseContent(std::string_view scene) {
  return std::ranges::none_of(std::array{"scenea", "sceneb", "scenec", "scened"},
                              [scene](const char* extra) { return scene.find(extra) != scene.npos; });
}

}  // namespace

// Asks the device how many writing scenes are built in. Falls back to 3 on other systems, if the
// answer isn't a number, or if the call fails.
int BuiltInWriteScenes() {
  constexpr int Usual = 3;
  if (!HostDevice::Get().IsAndroid()) return Usual;
  try {
    const Value answer = HostDevice::Get().Call("GetAssetsWriteScenes");
    return answer.AsNumber() ? DataConverter::ToInt(answer) : Usual;
  } catch (const std::exception&) {
    return Usual;
  }
}

void LevelBehaviour::Awake() {
  // Comes first, so that no message of the loaders started below is missed.
  Listen();
  const std::string& next = Lesson().NextSceneName;
  if (next.starts_with("writescene_")) return LoadWriting();
  if (next.starts_with("scene")) return LoadGame();
  // Other scenes, such as the home screen, need nothing from a package.
  isLoadAssembly = isLoadBundle = isLoadScene = isLoadDragonBones = true;
  CheckComplete();
}

void LevelBehaviour::Listen() {
  using namespace MsgConstSpell;
  auto on = [this](std::string_view event, auto listener) {
    answers.push_back(Bus::Listen(event, listener));
  };
  on(LoadAssemblyComplete, [this](std::string) {
    isLoadAssembly = true;
    CheckComplete();
  });
  on(LoadAssetBundleComplete, [this](std::string) {
    isLoadBundle = true;
    BeginSceneLoad();
    // The skeletons are loaded only after the resource bundle has arrived, and run alongside the
    // loading of the scene.
    StartTask(DragonBonesCacheSpell::LoadData());
  });
  on(LoadDragonBonesDataComplete, [this] {
    isLoadDragonBones = true;
    CheckComplete();
  });
  on(LoadSceneBundleComplete, [this](std::string) {
    hasSceneBundle = true;
    BeginSceneLoad();
  });
  on(LoadAssemblyFail, [this](std::string, std::string) { GiveUp(AppDomainBll::Unusable); });
  on(LoadAssetBundleFail, [this](std::string) { GiveUp(SpellLoad.resources); });
  on(LoadSceneBundleFail, [this](std::string) { GiveUp(SpellLoad.scene); });
}

void LevelBehaviour::LoadGame() {
  const int levelId = Lesson().LevelId;
  if (AppDomainBll::getInstance().IsReady) isLoadAssembly = true;
  else StartTask(SpellMergeManager::LoadAssembly());

  BundleRegistry& scenes = SceneBundleManagerSpell::getInstance();
  const std::string path = PathOf(LevelResListServiceSpell::SceneFile(levelId, Lesson().NextSceneName));
  // If the bundle is already there, the scene isn't loaded ahead: `hasSceneBundle` stays false,
  // and LoadNextScene() opens the scene directly.
  if (scenes.CheckComplete(path)) isLoadScene = true;
  else StartTask(scenes.LoadSceneBundle(path));

  LoadResourceBundle();
  // If everything was already loaded, no message will come, so the check must be made here.
  CheckComplete();
}

// Loads the bundles of all writing scenes of the lesson together, not just that of the next scene.
// Unlike in LoadGame(), bundles that are already present still lead to loading the scene ahead.
void LevelBehaviour::LoadWriting() {
  isLoadAssembly = true;  // writing scenes have no script, so there is none to load
  if (Lesson().LevelId != 1 && !FolderExists(Packages().GetResourceDir(Lesson().LevelId, Write)))
    return GiveUp("未检测到此关卡的写一写文件夹");
  std::vector<std::string> paths;
  for (const std::string& name : WritingScenes()) paths.push_back(PathOf(name));
  if (paths.empty()) return GiveUp(SpellLoad.scene);

  BundleRegistry& scenes = SceneBundleManagerSpell::getInstance();
  if (scenes.CheckCompleteList(paths)) hasSceneBundle = true;
  else StartTask(scenes.LoadSceneBundle(paths));
  LoadResourceBundle();
  BeginSceneLoad();
}

std::vector<std::string> LevelBehaviour::WritingScenes() const {
  const int levelId = Lesson().LevelId;
  std::vector<std::string> names;
  // For built-in lessons the names are counted up instead of read from a folder: a count of 3
  // gives "writescene_1" to "writescene_3".
  if (Packages().IsBuiltIn(levelId) && AndroidHelper::IsSpellApp()) {
    for (int i = 1, count = BuiltInWriteScenes(); i <= count; ++i)
      names.push_back(fmt::format("writescene_{}", i));
    return names;
  }
  names = ListFolder(Packages().GetResourceDir(levelId, Write));
  // Removes what isn't a scene. Lesson 1 is recognised by "writescene_" in the name, without the
  // ".meta" files; other lessons by the ending of their scene files.
  std::erase_if(names, [levelId](const std::string& name) {
    if (levelId != 1) return !name.ends_with(LevelResListServiceSpell::SceneEnding);
    return name.find("writescene_") == name.npos || name.ends_with(".meta");
  });
  return names;
}

void LevelBehaviour::LoadResourceBundle() {
  BundleRegistry& resources = AssetBundleManagerSpell::getInstance();
  const std::string path = PathOf(ResourceBundleOf(Lesson().GetNextSceneType()));
  // A bundle that is already loaded sends no message, so its skeletons, whose loading that message
  // starts, must be counted as loaded too.
  if (resources.CheckComplete(path)) isLoadBundle = isLoadDragonBones = true;
  else StartTask(resources.loadResourcesBundle(path));
}

// Starts to load the next scene. Its resource bundles must be loaded before, because the scene refers to
// their contents.
void LevelBehaviour::BeginSceneLoad() {
  // Called whenever one of the two bundles is ready; the later call gets through. A load that has
  // already begun isn't started twice.
  if (!hasSceneBundle || !isLoadBundle || mAsyncOperation.body || isChangingScene) return;
  const std::string& next = Lesson().NextSceneName;
  // the lesson's script has named the next scene, which may not exist
  if (!ForPackages::HasScene(next)) return GiveUp(SpellLoad.scene);
  // The scene is held back after loading until LoadNextScene() releases it.
  mAsyncOperation = Scenes::Load(next, {.hold = true});
  SetSceneLoadAction(next);
}

void LevelBehaviour::Update() {
  if (!mAsyncOperation.body || isLoadScene) return;
  if (mAsyncOperation.Failed()) {
    // If another scene load has replaced this one, that isn't an error.
    if (!Scenes::IsBusy()) GiveUp(SpellLoad.scene);
  } else if (mAsyncOperation.Progress() >= ReadyProgress) {
    isLoadScene = true;
    CheckComplete();
  }
}

void LevelBehaviour::CheckComplete() {
  if (!CanShow() || !isLoadDragonBones || hasFailed) return;
  Bus::Send(MsgConstSpell::LoadAllResourceComplete);
  // The flag is set in the same step as it is tested, so a further message can't switch the scene
  // again.
  if (IsAutoChangeScene && !std::exchange(isChangingScene, true)) LoadNextScene();
}

// Called when a film ends. Tries to enter the next scene directly; if that isn't ready,
// `isChangingScene` is still false afterwards, and the loading screen is opened instead.
void LevelBehaviour::ChangeSceneForVideoScene() {
  // removes the device's loading screen, which would hide the error message
  if (hasFailed) return GameManagerSpell::Provide().HideTransitionNative();
  if (isChangingScene) return;
  ChangeSceneForLoadingScene();
  if (!std::exchange(isChangingScene, true)) AndroidHelper::LoadSceneSpell("LoadingScene", false);
}

void LevelBehaviour::ChangeSceneForLoadingScene() {
  const bool isOver = Lesson().VisitScene == VisitSceneType::CompleteScene;
  // The flag is touched only if the change is possible. A call that comes too early leaves it
  // false, so a later one can still succeed.
  if (!(isOver || CanShow()) || std::exchange(isChangingScene, true)) return;
  if (isOver) ApplicationUtilSpell::GoMainScene(true);
  else Enter();
}

void LevelBehaviour::Enter() {
  GameManagerSpell::Provide().ShowBtnBack();
  LoadNextScene();
  // A scene that was chosen singly is marked as complete once entered, so the next change leads to
  // the home screen instead of further into the lesson.
  if (Lesson().VisitScene == VisitSceneType::ChoseScene) Lesson().VisitScene = VisitSceneType::CompleteScene;
}

void LevelBehaviour::LoadNextScene() {
  const std::string next = Lesson().NextSceneName;
  if (next == AppConstSpell::MainScene) {
    ApplicationUtilSpell::GoMainScene(true);
  } else if (next == AppConstSpell::CupScene) {
    ApplicationUtilSpell::GoCupScene();
    GameManagerSpell::Provide().PlayTransitionAnimation("3");
  } else if (mAsyncOperation.body) {
    mAsyncOperation.Release();
  } else if (ForPackages::HasScene(next)) {
    Scenes::Load(next);
    SetSceneLoadAction(next);
  } else {
    // Returns before the coins are added, so a scene that can't be opened earns none.
    return GiveUp(SpellLoad.scene);
  }
  // Games earn 5 coins for each scene, but writing only for its first: "writescene_2" adds
  // nothing.
  if (next.starts_with("scene_") || next.starts_with("writescene_1"))
    SpellMergeManager::getInstance().AddGoldCoin(GoldForScene);
}

// Shows the lesson's buttons as soon as the next scene has opened. The listener is static, because the
// component is destroyed before that, together with its scene.
void LevelBehaviour::SetSceneLoadAction(std::string nextScene) {
  static int waiting = 0;
  // Removes the listener of an earlier load, so that only the newest one reacts.
  Scenes::Loaded.Remove(waiting);
  const bool isLesson = nextScene.starts_with("scene") || nextScene.starts_with("writescene_");
  waiting = Scenes::Loaded.Add([isLesson](std::string name, bool) {
    // Works once; later scene changes mustn't show the buttons again.
    Scenes::Loaded.Remove(std::exchange(waiting, 0));
    GameManagerSpell* ui = GameManagerSpell::Instance();
    if (!ui) return;
    if (isLesson) ui->ShowButtonBar(name, IsCourseContent(name));
    ui->PlayTransitionAnimation("3");
  });
}

void LevelBehaviour::GiveUp(const std::string& message) {
  if (hasFailed) return;
  // Forgets the package, as its files may be the cause of the failure.
  Packages().Forget(Packages().GetResInfo(Lesson().LevelId, Lesson().GetNextSceneType()));
  // Both flags are needed: the first stops CheckComplete() and further error messages, the second
  // stops BeginSceneLoad() when loaders that are still running report later.
  hasFailed = isChangingScene = true;
  GameManagerSpell& ui = GameManagerSpell::Provide();
  ui.HideTransitionNative();
  ui.ShowMsg(message, [] { ApplicationUtilSpell::GoMainScene(true); }, TextAnchor::MiddleLeft);
  // Removes this component from the object of the pinyin sub-app's user interface. That object survives scene
  // changes, so it would keep the component.
  if (object == ui.object) Destroy(this);
}

DESCRIBE(LevelBehaviour, Field(IsAutoChangeScene), Method(ChangeSceneForVideoScene),
         Method(ChangeSceneForLoadingScene), Method(SetSceneLoadAction));

}  // namespace sprout
