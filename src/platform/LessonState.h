#pragma once
// The state of the running lesson, which the whole application can read. Only src/lessons and downloaded
// level scripts change it.
#include <map>
#include <string>

#include "engine/core/Convert.h"
#include "platform/SubApp.h"

namespace sprout {

inline constexpr int LiteracyLevels = 1439;  // the number of literacy levels, including tests
enum class LevelType { Study, Exam };
enum class LessonType { None, Recognize, Study, Practise, Write, Exam };  // the modules of a literacy level
// How a level was opened. Normal: from the map. Dictionary: one module, from the character dictionary.
// ChosseScene: modules that a script chooses. Stroke: a writing scene of the strokes course.
enum class LevelPlayType { Normal, Dictionary, ChosseScene, Stroke };
enum class ToolbarStatus { Recognize, Study, Practise, Write, Exam };
DESCRIBE_ENUM(LevelType, Study, Exam);
DESCRIBE_ENUM(LessonType, None, Recognize, Study, Practise, Write, Exam);
DESCRIBE_ENUM(LevelPlayType, Normal, Dictionary, ChosseScene, Stroke);
DESCRIBE_ENUM(ToolbarStatus, Recognize, Study, Practise, Write, Exam);

namespace LevelSceneHelper {  // the variables appType and LevelId of this namespace are declared in SubApp.h
inline sprout::LevelType LevelType = sprout::LevelType::Study;
inline LessonType lessonType = LessonType::None;  // the module that is being loaded
inline LevelPlayType playType = LevelPlayType::Normal;
inline int ExamId = 0;  // the number of the running character test
// Modules of the literacy levels up to this one are loaded without checking that their files exist.
inline constexpr int isInBundleLevel = 11;

inline int Star = 0;                        // the stars of a finished math level, from 1 to 3
inline int Gold = 0;                        // the coins earned in the running level
inline std::map<std::string, int> dicGold;  // the greatest number of coins earned in each scene
// The number of wrong answers in a test for each word. The words are numbered from 1.
inline std::map<int, int> dicWrong, dicWrongSecond;
// The number of wrong answers for each scene; used by level scripts.
inline std::map<std::string, int> dicWrongMath;
inline bool haveSkin = false;    // true if a scene of the running math level was skipped
inline bool isComplete = false;  // true once the end of the running test was handled
inline int KpCount = 0;          // the number of turns in the card game
inline int ChineseIndex = 0;     // the number of the character within the level, from 1
inline std::string levelName;

inline bool ForbidPauseScene = false;  // if true, pause, skip and back are disabled on the toolbar
inline bool ReturnFromStroke = false;  // if true, the strokes course is opened again after the writing scene
// True if the toolbars should be visible, even while something covers them.
inline bool isShowingToolbar = false, isShowingLevelTool = false;

// Variables that only level scripts use.
inline int TempLevelSpeed = 0;
inline bool isUpdateLevelStatus = false, isMainSceneNew = false;
}  // namespace LevelSceneHelper

}  // namespace sprout
