#pragma once
// Marks literacy levels that have to be downloaded again.
#include <string>

#include "engine/core/Task.h"

namespace sprout {

// Remembers the level that is being opened. If one of its bundles can't be loaded, the level is downloaded
// again.
namespace AppCrashCache {
enum class Moudle { None, Recognize, Study, Practise, Write };
inline Moudle moudle = Moudle::None;
void SetCurrentLevelPath(std::string path, int levelId);
const std::string& Path();
void CheckFile();
}  // namespace AppCrashCache

namespace ApplicationUtil {
// Deletes a level's unpacked files, so that it is downloaded again. Built-in levels are not deleted.
Task DelChineseLevel(int levelId);
}  // namespace ApplicationUtil

}  // namespace sprout
