#pragma once
// Literacy levels that have to be downloaded again.
#include <string>

#include "engine/core/Task.h"

namespace sprout {

// The level that is being entered. When one of its bundles cannot be loaded, the level is downloaded again.
namespace AppCrashCache {
enum class Moudle { None, Recognize, Study, Practise, Write };
inline Moudle moudle = Moudle::None;
void SetCurrentLevelPath(std::string path, int levelId);
const std::string& Path();
void CheckFile();
}  // namespace AppCrashCache

namespace ApplicationUtil {
// Deletes what was unpacked of a level and has it downloaded again. Levels that are part of the application
// stay.
Task DelChineseLevel(int levelId);
}  // namespace ApplicationUtil

}  // namespace sprout
