#pragma once
// Where each sub-app keeps its files below the data folder. All folders end with "/".
#include <string>
#include <string_view>

#include "platform/SubApp.h"

namespace sprout {

namespace PathHelper {
inline constexpr std::string_view ConfigDirectory = "Config";
std::string GetSaveDirectory(AppType app);
std::string GetConfigPath(AppType app);
void InitPath(AppType app);
// For scripts, which work in the sub-app in use. All else says whose folder it means.
std::string GetSaveDirectory();
std::string GetConfigPath();
// The address of a local file, for web requests.
std::string AddFileProtocol(std::string_view path);
}  // namespace PathHelper

namespace ApplicationUtil {
using PathHelper::AddFileProtocol;
bool DeleteAllFile(const std::string& DeletePath);  // all in it, not the folder, which is made if missing
}  // namespace ApplicationUtil

// The pinyin application's own folders, whichever sub-app is in use.
namespace PathHelperSpell {
using PathHelper::AddFileProtocol, PathHelper::ConfigDirectory;
std::string GetSaveDirectory();
std::string GetConfigPath();
void InitPath();
}  // namespace PathHelperSpell

}  // namespace sprout
