/*
 * Works out the scene, the resource bundle and the script of a module in a literacy level.
 * FilesOfModule builds the scene's name from a prefix and a number, then takes the paths either
 * from a package that several levels share or from the level's own folder. For some modules, a
 * "config.txt" supplies the name instead. Whether the scene exists isn't checked here, so callers
 * must do that before loading.
 */
#include "lessons/modules/ModuleFiles.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "platform/AppConst.h"
#include "resources/FileUtil.h"
#include "resources/lists/GenericResService.h"
#include "resources/lists/LevelResService.h"

namespace sprout {
namespace {

struct Module {
  LessonType type;
  std::string_view prefix, resources;
  std::string (LevelResService::*bundles)(int) const;
  // Returns the path of the module's script; null for writing scenes, which have no script.
  std::string (LevelResService::*assembly)(int) const;
};
const Module Modules[] = {
    {LessonType::Recognize, AppConst::RecognizeSceneName, "recognizeresources",
     &LevelResService::GetRecognizeAssetBundlePath, &LevelResService::GetRecognizeDllFilePath},
    {LessonType::Study, AppConst::StudySceneName, "studyresources", &LevelResService::GetStudyAssetBundlePath,
     &LevelResService::GetStudyDllFilePath},
    {LessonType::Practise, AppConst::PractiseSceneName, "practiseresources",
     &LevelResService::GetPractiseAssetBundlePath, &LevelResService::GetPractiseDllFilePath},
    {LessonType::Write, AppConst::WriteSceneName, "writeresources", &LevelResService::GetWriteAssetBundlePath,
     nullptr},
};

// Returns the number at the end of the name of a module's scene; 0 if the name has no number. The first
// eleven levels were numbered irregularly, so their numbers are computed here.
int SceneNumber(LessonType module, int level) {
  bool isOwn = level <= LevelSceneHelper::isInBundleLevel;
  // The condition itself becomes the number. Level 3 gives 1; levels 1 and 5 and all levels after
  // `isInBundleLevel` give 0.
  if (module == LessonType::Recognize) return isOwn && level != 1 && level != 5;
  if (!isOwn) return 1;
  // From level 7 on, practice and writing scenes lag by one: level 8 has number 7, but its study
  // scene has number 8.
  return level > 6 && module != LessonType::Study ? level - 1 : level;
}

bool TakesSharedPackage(LessonType module, int level) {
  if (module == LessonType::Write) return false;
  // Of the early levels, only level 1 can use a shared package, and only for Recognize.
  return level > LevelSceneHelper::isInBundleLevel || (level == 1 && module == LessonType::Recognize);
}

}  // namespace

std::string ReadSceneName(const std::string& configFile) {
  std::string name = FileUtil::LoadFile(configFile);
  // An empty text passes this test and is returned without a warning. The parameter is unsigned
  // because isalnum isn't defined for negative values.
  bool isName = std::all_of(name.begin(), name.end(), [](unsigned char c) { return isalnum(c) || c == '_'; });
  if (!isName) LogWarning("{} names no scene", configFile);
  return isName ? name : std::string();
}

ModuleFiles FilesOfModule(LessonType type, int level, int genericId) {
  // The type must have a row in the table; LessonType::Exam has none.
  const Module& module =
      *std::find_if(std::begin(Modules), std::end(Modules), [&](const Module& m) { return m.type == type; });
  std::string name(module.prefix);
  // With the number 0, the name is just the prefix.
  if (int number = SceneNumber(type, level)) name += "_" + std::to_string(number);

  if (genericId > 0 && TakesSharedPackage(type, level)) {
    auto& shared = GenericResService::getInstance();
    // The practice scene isn't numbered by level here; the package names it. The name may be
    // empty, and LoadModule then treats the module as missing.
    if (type == LessonType::Practise) name = PractiseService::getInstance().GetSceneName(genericId);
    return {name, shared.GetAssetBundleFilePath(genericId, name),
            shared.GetAssetBundleFilePath(genericId, std::string(module.resources)),
            shared.GetDllFilePath(genericId)};
  }

  auto& own = LevelResService::getInstance();
  std::string folder = (own.*module.bundles)(level);
  bool isConfigured = type == LessonType::Write && (level == 1 || level > LevelSceneHelper::isInBundleLevel);
  // If the file is missing, empty or contains a forbidden character, the name built above stays.
  if (std::string config = folder + "config.txt"; isConfigured && FileExists(config))
    if (std::string given = ReadSceneName(config); !given.empty()) name = given;
  return {name, folder + name, folder + std::string(module.resources),
          module.assembly ? (own.*module.assembly)(level) : std::string()};
}

PractiseService& PractiseService::getInstance() {
  static PractiseService service;
  return service;
}

std::string PractiseService::GetSceneName(int levelId) const {
  std::string file = GenericResService::getInstance().GetItemPath(levelId) + "config.txt";
  if (levelId > AppConst::InBundleLevel && !FileExists(file)) return {};
  std::string name = ReadSceneName(file);
  // A file with the text "3" gives the practice prefix followed by "_3". An empty name must stay
  // empty, because callers recognize a missing scene by it.
  return name.empty() ? name : std::string(AppConst::PractiseSceneName) + "_" + name;
}

}  // namespace sprout
