/*
 * Builds the folder paths in which each sub-app keeps its data, creates the configuration folders
 * and empties folders. The versions without a parameter use the sub-app that is open at the moment
 * of the call, so their result changes with LevelSceneHelper::appType.
 */
#include "platform/PathHelper.h"

#include "engine/files/Files.h"
#include "platform/AppConst.h"
#include "platform/SubApp.h"

namespace sprout {
namespace {

// A failure is only logged; InitPath doesn't report it to its caller.
void Create(const std::string& folder) {
  if (auto made = CreateFolder(folder); !made) LogError("{}", made.error().detail);
}

}  // namespace

namespace PathHelper {

std::string GetSaveDirectory(AppType app) {
  return fmt::format("{}/{}", Folders::Data(), SubApps::Of(app).folder);
}
// The sub-app's folder name appears twice, before and after ConfigDirectory.
std::string GetConfigPath(AppType app) {
  return fmt::format("{}{}/{}", GetSaveDirectory(app), ConfigDirectory, SubApps::Of(app).folder);
}
void InitPath(AppType app) { Create(GetConfigPath(app)); }
std::string GetSaveDirectory() { return GetSaveDirectory(LevelSceneHelper::appType); }
std::string GetConfigPath() { return GetConfigPath(LevelSceneHelper::appType); }

std::string AddFileProtocol(std::string_view path) {
  if (path.starts_with(Folders::BuiltIn())) return std::string(path);
  return std::string(AppConst::FileProtocolAndroid).append(path);
}

}  // namespace PathHelper

// Creates the folder first, so a missing one ends up existing and empty. Stops at the first entry
// that can't be deleted; earlier ones are gone by then.
bool ApplicationUtil::DeleteAllFile(const std::string& DeletePath) {
  if (!CreateFolder(DeletePath)) return false;
  for (const std::string& name : ListFolder(DeletePath))
    if (!Delete(Paths::Join(DeletePath, name))) return false;
  return true;
}

namespace PathHelperSpell {

std::string GetSaveDirectory() { return Folders::Data() + "/PinYin/"; }
std::string GetConfigPath() { return fmt::format("{}{}/", GetSaveDirectory(), ConfigDirectory); }
void InitPath() { Create(GetConfigPath()); }

}  // namespace PathHelperSpell

}  // namespace sprout
