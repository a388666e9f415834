#pragma once
// Finds damaged literacy levels and marks them, so that they are downloaded again.
#include <string>

#include "engine/core/Task.h"

namespace sprout {

// Remembers which level is being opened. If one of its files can't be loaded, CheckFile marks this level, so
// that it is downloaded again.
namespace AppCrashCache {
enum class Moudle { None, Recognize, Study, Practise, Write };
inline Moudle moudle = Moudle::None;
void SetCurrentLevelPath(std::string path, int levelId);
const std::string& Path();
void CheckFile();
}  // namespace AppCrashCache

namespace ApplicationUtil {
// Deletes the unpacked files of a level, so that it is downloaded again. Levels that ship with the
// application are kept.
Task DelChineseLevel(int levelId);
}  // namespace ApplicationUtil

}  // namespace sprout
