#pragma once
// The state of the running lesson. The whole application can read it, but only src/lessons and level scripts
// change it.
#include <map>
#include <string>

#include "engine/core/Convert.h"
#include "platform/SubApp.h"

namespace sprout {

// The number of levels in the literacy sub-app, including the test levels.
inline constexpr int LiteracyLevels = 1439;
enum class LevelType { Study, Exam };
// A literacy level has four modules: recognise, study, practise and write. This tells which one is open; Exam
// means a test level.
enum class LessonType { None, Recognize, Study, Practise, Write, Exam };
// How a literacy level was opened. Normal: from the level map. Dictionary: only one module, from the
// character dictionary. ChosseScene: only the modules that a level script chooses. Stroke: a writing scene
// from the course about strokes.
enum class LevelPlayType { Normal, Dictionary, ChosseScene, Stroke };
enum class ToolbarStatus { Recognize, Study, Practise, Write, Exam };
DESCRIBE_ENUM(LevelType, Study, Exam);
DESCRIBE_ENUM(LessonType, None, Recognize, Study, Practise, Write, Exam);
DESCRIBE_ENUM(LevelPlayType, Normal, Dictionary, ChosseScene, Stroke);
DESCRIBE_ENUM(ToolbarStatus, Recognize, Study, Practise, Write, Exam);

// SubApp.h declares two more variables of this namespace: `appType` and `LevelId`.
namespace LevelSceneHelper {
inline sprout::LevelType LevelType = sprout::LevelType::Study;
// The module of the current literacy level that was opened last.
inline LessonType lessonType = LessonType::None;
inline LevelPlayType playType = LevelPlayType::Normal;
inline int ExamId = 0;  // the number of the running character test
// The literacy levels up to this number are part of the application. Their modules are loaded without
// checking that the files exist.
inline constexpr int isInBundleLevel = 11;

inline int Star = 0;  // the number of stars, from 1 to 3, that the child has got in a mathematics level
inline int Gold = 0;  // the number of coins that the child has earned in the running level
// For each scene, the greatest number of coins that the child has earned there.
inline std::map<std::string, int> dicGold;
// For each word of a test, the number of wrong answers. The first word has the number 1. `dicWrongSecond` is
// for the second round of questions.
inline std::map<int, int> dicWrong, dicWrongSecond;
// For each scene, the number of wrong answers. Level scripts use this.
inline std::map<std::string, int> dicWrongMath;
inline bool haveSkin = false;  // true if the child has skipped a scene of the running mathematics level
// True if the end of the running test was already handled, so that it isn't handled twice.
inline bool isComplete = false;
inline int KpCount = 0;  // the number of rounds that the child has completed in the card game
// The position of the current character in the level; the first character has the number 1.
inline int ChineseIndex = 0;
inline std::string levelName;

// If true, the buttons for pause, skip and back on the toolbar are disabled.
inline bool ForbidPauseScene = false;
// If true, the course about strokes is opened again when the writing scene ends.
inline bool ReturnFromStroke = false;
// True if a toolbar is meant to be visible, even if something covers it at the moment. `isShowingLevelTool`
// is for mathematics levels, `isShowingToolbar` for all others.
inline bool isShowingToolbar = false, isShowingLevelTool = false;

// Variables that only level scripts use.
inline int TempLevelSpeed = 0;
inline bool isUpdateLevelStatus = false, isMainSceneNew = false;
}  // namespace LevelSceneHelper

}  // namespace sprout
