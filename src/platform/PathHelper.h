#pragma once
// The folders in which the sub-apps store their files. They are all below the application's data folder, and
// their paths end with "/".
#include <string>
#include <string_view>

#include "platform/SubApp.h"

namespace sprout {

namespace PathHelper {
inline constexpr std::string_view ConfigDirectory = "Config";
std::string GetSaveDirectory(AppType app);
std::string GetConfigPath(AppType app);
void InitPath(AppType app);
// Return the folders of the current sub-app; meant for level scripts. C++ code calls the functions with a
// parameter `app`.
std::string GetSaveDirectory();
std::string GetConfigPath();
// Converts the path of a file to a URL for web requests. The paths of built-in files are returned unchanged.
std::string AddFileProtocol(std::string_view path);
}  // namespace PathHelper

namespace ApplicationUtil {
using PathHelper::AddFileProtocol;
// Deletes everything in a folder; creates the folder if it is missing.
bool DeleteAllFile(const std::string& DeletePath);
}  // namespace ApplicationUtil

// The folders of the pinyin sub-app, even if another sub-app is open.
namespace PathHelperSpell {
using PathHelper::AddFileProtocol, PathHelper::ConfigDirectory;
std::string GetSaveDirectory();
std::string GetConfigPath();
void InitPath();
}  // namespace PathHelperSpell

}  // namespace sprout
