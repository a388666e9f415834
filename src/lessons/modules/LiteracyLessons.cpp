/*
 * Opens the scenes of literacy levels and takes the child from module to module. LoadModule asks
 * FilesOfModule for the paths, LoadScene packs them into a LevelHotPatchCtrl, and StartLoading
 * runs it. When the scene is there, SceneLoaded sets the toolbar and clears the loading flag; many
 * entry points test this flag first and ignore calls while a scene is loading. Test levels take
 * their files from other packages but end in the same StartLoading. The running level is described
 * by shared variables such as LevelId, playType and ExamId, which must be set before the paths are
 * computed.
 */
#include "lessons/modules/LiteracyLessons.h"

#include "engine/core/Bus.h"
#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "lessons/LessonFlow.h"
#include "lessons/LevelHotPatchCtrl.h"
#include "lessons/LevelSceneHelper.h"
#include "lessons/WrongAnswers.h"
#include "lessons/modules/ModuleFiles.h"
#include "lessons/script/AppDomainBll.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/MsgConst.h"
#include "progress/stats/StatsService.h"
#include "progress/stores/StudyProgressService.h"
#include "resources/lists/AppCrashCache.h"
#include "resources/lists/ExamLists.h"
#include "resources/lists/ExampleLists.h"
#include "resources/lists/GenericResService.h"
#include "resources/lists/LevelResService.h"
#include "resources/queues/LevelBGDownload.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {
namespace {

using namespace LevelSceneHelper;

bool IsLoading() { return LoadingCtrl::getInstance().IsLoading; }

// What is needed to open a module, to show its toolbar, and to go on if its scene is missing.
struct Module {
  LessonType type;
  LevelResType package;
  std::string_view scene;
  ToolbarStatus toolbar;
  void (*load)();
  void (*otherwise)();  // opens the next module; called if the scene of this module is missing
  // The error message for a missing scene if the child has opened only this module, and not the whole level.
  const char* missing;
};
// The rows must keep the order of the LessonType values, which have to start at 1: Find uses the
// value minus 1 as the index. ActionPre and ActionNext also step to the neighbouring row, so this
// is the order of play, too.
const Module Modules[] = {
    {LessonType::Recognize, LevelResType::Recognize, AppConst::RecognizeSceneName, ToolbarStatus::Recognize,
     LoadRecognizeScene, LoadPractiseScene, "未找到认一认资源"},
    {LessonType::Study, LevelResType::Study, AppConst::StudySceneName, ToolbarStatus::Study, LoadStudyScene,
     LoadPractiseScene, "未找到学一学资源"},
    {LessonType::Practise, LevelResType::Practise, AppConst::PractiseSceneName, ToolbarStatus::Practise,
     LoadPractiseScene, LoadWriteScene, "未找到练一练资源"},
    {LessonType::Write, LevelResType::None, AppConst::WriteSceneName, ToolbarStatus::Write, LoadWriteScene,
     ActionBack, "未找到写一写资源"},
};
// Valid only for the four types in the table. LessonType::Exam has no row.
const Module& Find(LessonType type) { return Modules[static_cast<int>(type) - 1]; }

// Opens a module of the level in LevelId, or moves on if its scene is missing. `lessonType`
// changes only once the scene has been found, so a failed attempt leaves it as it was.
void LoadModule(LessonType type) {
  if (IsLoading()) return;
  const Module& module = Find(type);
  int genericId = 0;
  // A writing scene has no script, so `IsReady` stays untouched. It doesn't use a shared package
  // either, so `genericId` stays 0.
  if (type == LessonType::Write) {
    AppCrashCache::moudle = AppCrashCache::Moudle::Write;
  } else {
    // Each module has its own script. With `IsReady` set to false, the next module's script is loaded even if
    // the last one is still in memory.
    AppDomainBll::getInstance().IsReady = false;
    // A number above 0 makes FilesOfModule look in a package that several levels share. Without a
    // record, the level's own files are used.
    auto record = LevelResService::getInstance().GetResInfo(LevelId, module.package);
    if (record) genericId = record->GenericId;
  }

  ModuleFiles files = FilesOfModule(type, LevelId, genericId);
  // Levels up to `isInBundleLevel` are opened without looking for the file. For later levels, an
  // empty scene name counts as missing, just like a missing file.
  if (LevelId <= isInBundleLevel || (!files.SceneName.empty() && FileExists(files.ScenePath))) {
    lessonType = type;
    return LoadScene(files.SceneName, files.ScenePath, files.AssetPath, files.AssemblyPath);
  }
  // A module that was opened alone has no successor, so the child gets a message instead.
  if (playType != LevelPlayType::Normal) return ShowMsg(module.missing);
  LogWarning("Level {} lacks {}", LevelId, files.ScenePath);
  // The next module goes through the same checks. For example, a later level without Study and
  // Practise ends up in Write, and if that is missing as well, in ActionBack.
  module.otherwise();
}

// Fills in what all loads have in common. Callers may still change fields, such as `LoadSceneType`
// or `ModuleName`, before they pass the result to StartLoading.
std::shared_ptr<LevelHotPatchCtrl> NewLoad(ModuleFiles files) {
  auto load = std::make_shared<LevelHotPatchCtrl>();
  load->ModuleName = AppConst::LevelModuleName;
  load->LevelId = LevelId;
  load->AssemblyPath = std::move(files.AssemblyPath);
  load->AssetPath = std::move(files.AssetPath);
  load->ScenePath = std::move(files.ScenePath);
  load->SceneName = std::move(files.SceneName);
  load->LoadSceneType = LoadingType::TransitionLevel;
  return load;
}

// Loads a scene from a package that doesn't belong to a level. If the package is damaged, it is downloaded
// again when it is opened the next time.
std::shared_ptr<LevelHotPatchCtrl> NewLoadFrom(PackageList& packages, int id, ModuleFiles files) {
  auto load = NewLoad(std::move(files));
  // The list is captured by reference, so it must outlive the load. The callers pass lists that
  // they get from getInstance().
  load->ActionDamaged = [&packages, id] { packages.Forget(id); };
  return load;
}

// Returns the folder of a test level that ships with the application. For all other levels, the result is
// empty.
std::string BuiltInExam() {
  // Level 6 gives the folder Item1, level 12 Item2 and level 18 Item3. The path ends with "/", so
  // callers can append names directly.
  return LevelId == 6 || LevelId == 12 || LevelId == 18
             ? Folders::BuiltIn() + "/Res/Game/Item" + std::to_string(LevelId / 6) + "/Game/"
             : std::string();
}

// Downloads the next level in the background while the child plays the current one.
void PrepareNextLevel() {
  LevelBGDownload::getInstance().AddItem(StudyProgressService::getInstance().StudyingLevel(LevelId));
}

class LiteracyLessons : public LessonFlow {
 public:
  LiteracyLessons() : LessonFlow(LoadingType::TransitionLevel) {}

  void LoadFirstScene(std::string name) override {
    ResetValue();
    // An empty name keeps the present `levelName`.
    if (!name.empty()) levelName = name;
    LoadRecognizeScene();
  }

  // Opens a scene of a test level. The variant with the parameter `loadingType` can also open a scene of an
  // ordinary level.
  void LoadScene(std::string sceneName) override {
    LogInfo("Test scene {}", sceneName);
    LoadExamScene(std::move(sceneName));
  }
  void LoadScene(std::string sceneName, LoadingType loadingType) override {
    if (IsLoading()) return;
    auto& levels = LevelResService::getInstance();
    // Uses the resources and the script of the level in LevelId. Unlike LoadModule, this doesn't
    // check whether the scene's file exists.
    auto load =
        NewLoad({sceneName, levels.GetAssetBundleFilePath(LevelId, sceneName),
                 levels.GetAssetBundleFilePath(LevelId, "levelresources"), levels.GetDllFilePath(LevelId)});
    load->LoadSceneType = loadingType;
    StartLoading(load);
  }

  std::string VideoPath(const std::string& name) const override {
    return LevelResService::getInstance().GetVideoFilePath(LevelId, name);
  }
  bool MayQueueVideo() const override { return !IsLoading(); }

  void SceneLoaded(const std::string& moduleName, const std::string& sceneName) override {
    // Complete sets this flag when a test ends; the next scene that is loaded lifts it again.
    ForbidPauseScene = false;
    if (moduleName == AppConst::LevelModuleName) {
      // The scene's name may have a number after the module's name, so it is enough that it
      // contains the module's name. A level scene that fits no row is treated as a test. Scenes
      // loaded under another module name keep the toolbar as it is.
      auto module = std::find_if(std::begin(Modules), std::end(Modules), [&](const Module& m) {
        return sceneName.find(m.scene) != std::string::npos;
      });
      SetToolbarStatus(module == std::end(Modules) ? ToolbarStatus::Exam : module->toolbar);
    }
    Bus::Send(MsgConst::LoadSceneComplete);
    // From here on, LoadModule and the buttons for back, next and reset react again.
    LoadingCtrl::getInstance().IsLoading = false;
  }

  // Leaves the lesson for the place it was opened from, which `playType` tells. Only a normal
  // level returns to the main scene.
  void ActionBack() override {
    if (IsLoading()) return;
    GameManager::Instance().HideBtnBack();
    CloseToolbar();
    switch (playType) {
      case LevelPlayType::Normal:
        return PackageSceneHelper::LoadMainScene();
      case LevelPlayType::Dictionary:
        return LeaveLessonTo(
            ApplicationUtil::IsDeviceForPad() ? "ChineseDictionaryScenePad" : "ChineseDictionaryScene",
            Transition);
      case LevelPlayType::ChosseScene:
        return LeaveLessonTo("LevelBeginScene", Transition);
      case LevelPlayType::Stroke:
        ReturnFromStroke = true;
        return LeaveLessonTo("ChineseRadical", Transition);
    }
  }
  void ActionReset() override {
    if (IsLoading()) return;
    LoadingCtrl::getInstance().RemoveScene();
    LevelSceneHelper::LoadFirstScene();
  }
  void ActionPre() override {
    if (IsLoading()) return;
    StopAudio();
    LoadingCtrl::getInstance().RemoveScene();
    const Module* module = PresentModule();
    if (!module) return;
    // `module` points into the table, so module[-1] is the row before it: Write leads back to
    // Practise. Recognize is the first row and has nothing before it, so it starts the first scene
    // again.
    if (module->type == LessonType::Recognize) LevelSceneHelper::LoadFirstScene();
    else module[-1].load();
  }
  void ActionNext() override {
    if (IsLoading()) return;
    StopAudio();
    const Module* module = PresentModule();
    if (!module) return;
    StatsService::getInstance().ModuleSkin(LevelId, module->type);
    // Write is the last row, so module[1] would lie behind the table. The level is completed
    // instead.
    if (module->type == LessonType::Write) CompleteLevel();
    else module[1].load();
  }

  // The result is false for sources tagged "GameManager" and for the one named "ToolbarAudioDub",
  // and true for all others.
  bool Silences(const AudioSource& source) const override {
    return source.object->tag != "GameManager" && source.object->Name() != "ToolbarAudioDub";
  }

  void Complete() override {  // called when the child has completed a test level
    LogInfo("Test level {} is done", LevelId);
    // A test's script may report the end more than once. The result screen and the statistics must
    // follow only the first report.
    if (isComplete) return;
    isComplete = ForbidPauseScene = true;
    // A test that wasn't started in normal play gets neither a result screen nor an entry in the
    // progress statistics.
    if (playType != LevelPlayType::Normal) return ActionBack();
    CallOnObject(
        Create("Prefabs/Exam/ExamResult"), "SetResult",
        {Conversion<decltype(dicWrong)>::To(dicWrong), Conversion<decltype(dicWrong)>::To(dicWrongSecond)});
    StatsService::getInstance().ModuleProgress(LevelId, LessonType::Exam);
  }
  void ShowLevelOver() override {
    if (FindObject("LevelOver")) return;
    StatsService::getInstance().LevelProgress(LevelId);
    GameManager::Instance().WaitAction(0.5f, [] {
      LogInfo("Level {} is done", LevelId);
      // FindObject looks for this name at the top of the method, so the two strings must match.
      if (Object* over = Create("Prefabs/Level/LevelOver")) over->SetName("LevelOver");
    });
  }

 private:
  // Goes by the name of the active scene and not by `lessonType`. The result is null if the name
  // starts with none of the modules' names, for example in another kind of scene; ActionPre and
  // ActionNext then open nothing.
  static const Module* PresentModule() {
    for (const Module& module : Modules)
      if (Scenes::ActiveName().starts_with(module.scene)) return &module;
    return nullptr;
  }
};

// Opens a single module of a character from the dictionary. The packages of the module must already be
// downloaded.
void LoadAlone(int levelId, LessonType module) {
  // This must come first, so that it can't overwrite the two values below. LoadModule needs both:
  // `LevelId` for the paths and `playType` to show a message instead of opening another module.
  ResetValue();
  playType = LevelPlayType::Dictionary;
  LevelId = levelId;
  LoadModule(module);
}

// Finds the test that belongs to the running level and stores its number in `ExamId`. If there is none, the
// result is null and `ExamId` is 0.
const ExamListInfo* FindExam() {
  const ExamListInfo* exam = ExamListService::getInstance().GetInfoBySceneId(LevelId);
  ExamId = exam ? exam->LevelId : 0;
  return exam;
}

// Prepares the loading of a test's scene. If the list of tests doesn't contain the test, the result is null.
std::shared_ptr<LevelHotPatchCtrl> NewExamLoad(const std::string& sceneName) {
  // These levels don't need the list of tests. For level 12 and "scene_1", the scene is
  // Item2/Game/resource_android/scene_1 below the built-in game folder.
  if (std::string folder = BuiltInExam(); !folder.empty())
    return NewLoad({sceneName, folder + "resource_android/" + sceneName,
                    folder + "resource_android/levelresources", folder + "dll/ZefProject.dll"});
  const ExamListInfo* exam = FindExam();
  if (!exam) return nullptr;
  // Both kinds of package lists offer the same path functions, so one lambda serves both. The
  // number must belong to the list that is passed with it.
  auto load = [&](PackageList& packages, int id) {
    return NewLoadFrom(packages, id,
                       {sceneName, packages.GetAssetBundleFilePath(id, sceneName),
                        packages.GetAssetBundleFilePath(id, "levelresources"), packages.GetDllFilePath(id)});
  };
  // A test with a `GenericId` above 0 comes from a shared package. Otherwise it has its own
  // package under `ExamId`, which FindExam has just set.
  return exam->GenericId > 0 ? load(GenericResService::getInstance(), exam->GenericId)
                             : load(ExamResService::getInstance(), ExamId);
}

}  // namespace

LessonFlow& LiteracyLessonFlow() {
  // Created at the first call; all callers share this one object.
  static LiteracyLessons flow;
  return flow;
}

namespace LevelSceneHelper {

void LoadLevel() {
  StatsService::getInstance().ModuleClick(StatsService::Game);
  Scenes::Load("LevelTitleScene");
  PrepareNextLevel();
}

void LoadRecognizeScene() { LoadModule(LessonType::Recognize); }
void LoadStudyScene() { LoadModule(LessonType::Study); }
void LoadPractiseScene() { LoadModule(LessonType::Practise); }
void LoadWriteScene() { LoadModule(LessonType::Write); }

// LoadModule calls this after it has checked the loading flag and the files. Neither is checked
// again here.
void LoadScene(std::string sceneName, std::string scenePath, std::string assetPath,
               std::string assemblyPath) {
  auto load =
      NewLoad({std::move(sceneName), std::move(scenePath), std::move(assetPath), std::move(assemblyPath)});
  load->clearMainResources = true;
  StartLoading(load);
}

void LoadExam() {
  if (IsLoading()) return;
  ResetValue();
  // The full names are needed because a variable and an enumeration are both called LevelType.
  sprout::LevelSceneHelper::LevelType = sprout::LevelType::Exam;
  ExamId = 0;
  // Called only to store `ExamId`. For the built-in tests, NewExamLoad returns before it would
  // look the test up.
  FindExam();
  LoadExamScene("scene_1");
  StatsService::getInstance().ModuleClick(StatsService::Game);
  PrepareNextLevel();
}
void LoadExamScene(std::string sceneName) {
  if (IsLoading()) return;
  auto load = NewExamLoad(sceneName);
  // The load is null only if the list has no entry for this level, so the message asks the child
  // to try again.
  if (!load) return ShowMsg("未获取到测试列表信息，点击后重试");
  StartLoading(std::move(load));
}

void LoadRecognizeForDictionary(int levelId) { LoadAlone(levelId, LessonType::Recognize); }
void LoadStudyForDictionary(int levelId) { LoadAlone(levelId, LessonType::Study); }
void LoadPractiseForDictionary(int levelId) { LoadAlone(levelId, LessonType::Practise); }
void LoadWriteForDictionary(int levelId) { LoadAlone(levelId, LessonType::Write); }

void LoadWriteForStroke(int index) {
  // The indices from 4 on repeat the first ones: 4 becomes 0 and 5 becomes 1.
  if (index >= 4) index -= 4;
  auto& examples = ExamplePackageService::getInstance();
  // Index 0 is the character's own writing scene, such as "writescene0_30" for level 30. The other
  // scenes are named by the example package.
  std::string scene =
      index <= 0 ? "writescene0_" + std::to_string(LevelId) : examples.GetSceneName(LevelId, index);
  std::string folder = examples.GetAssetBundlePath(LevelId);
  LogInfo("Stroke scene {}{}", folder, scene);
  // Nothing has been changed up to here, so after this message the present scene simply goes on.
  if (scene.empty() || !FileExists(folder + scene)) return ShowMsg(Find(LessonType::Write).missing);
  // The last path is empty because a writing scene has no script. The example packages are
  // numbered by level, so `LevelId` also serves as the package number.
  auto load = NewLoadFrom(examples, LevelId, {scene, folder + scene, folder + "writeresources", {}});
  load->ModuleName = AppConst::ChineseExamplePackageName;
  load->clearMainResources = true;
  load->ActionReset = {};
  load->LoadSceneType = LoadingType::TransitionWrite;
  StartLoading(load);
  // Makes ActionBack return to "ChineseRadical".
  playType = LevelPlayType::Stroke;
  AddToolbar();
}

std::string GetRecognizePath() { return LevelResService::getInstance().GetRecognizePath(LevelId); }
std::string GetStudyPath() { return LevelResService::getInstance().GetStudyPath(LevelId); }
std::string GetPractisePath() { return LevelResService::getInstance().GetPractisePath(LevelId); }
std::string GetGameCommonPath() {
  std::string folder = BuiltInExam();
  if (folder.empty()) {
    // 0 means that the test hasn't been found yet, so the list is searched before the path is
    // built.
    if (!ExamId) FindExam();
    folder = ExamResService::getInstance().GetItemPath(ExamId);
  }
  return folder + "Common/";
}

}  // namespace LevelSceneHelper
}  // namespace sprout
