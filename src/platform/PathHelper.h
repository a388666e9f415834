#pragma once
// The folders in which each sub-app keeps its files, below the data folder. All paths end with "/".
#include <string>
#include <string_view>

#include "platform/SubApp.h"

namespace sprout {

namespace PathHelper {
inline constexpr std::string_view ConfigDirectory = "Config";
std::string GetSaveDirectory(AppType app);
std::string GetConfigPath(AppType app);
void InitPath(AppType app);
// For level scripts: the folders of the current sub-app. C++ code uses the functions that take a sub-app.
std::string GetSaveDirectory();
std::string GetConfigPath();
// Turns a path into a URL for web requests.
std::string AddFileProtocol(std::string_view path);
}  // namespace PathHelper

namespace ApplicationUtil {
using PathHelper::AddFileProtocol;
bool DeleteAllFile(const std::string& DeletePath);  // empties a folder, or creates it if it is missing
}  // namespace ApplicationUtil

// The folders of pinyin, whichever sub-app is open.
namespace PathHelperSpell {
using PathHelper::AddFileProtocol, PathHelper::ConfigDirectory;
std::string GetSaveDirectory();
std::string GetConfigPath();
void InitPath();
}  // namespace PathHelperSpell

}  // namespace sprout
