#pragma once
// The state of the running lesson, for the whole application to read. Only src/lessons leads lessons;
// downloaded level scripts read and write these values too.
#include <map>
#include <string>

#include "engine/core/Convert.h"
#include "platform/SubApp.h"

namespace sprout {

inline constexpr int LiteracyLevels = 1439;  // tests included
enum class LevelType { Study, Exam };
enum class LessonType { None, Recognize, Study, Practise, Write, Exam };  // the modules of a literacy level
// How the level was entered: from the map, for one module from the character dictionary, for modules that a
// script chooses, or for a writing scene of the strokes course.
enum class LevelPlayType { Normal, Dictionary, ChosseScene, Stroke };
enum class ToolbarStatus { Recognize, Study, Practise, Write, Exam };
DESCRIBE_ENUM(LevelType, Study, Exam);
DESCRIBE_ENUM(LessonType, None, Recognize, Study, Practise, Write, Exam);
DESCRIBE_ENUM(LevelPlayType, Normal, Dictionary, ChosseScene, Stroke);
DESCRIBE_ENUM(ToolbarStatus, Recognize, Study, Practise, Write, Exam);

namespace LevelSceneHelper {  // appType and LevelId stand in SubApp.h
inline sprout::LevelType LevelType = sprout::LevelType::Study;
inline LessonType lessonType = LessonType::None;  // the module that is being loaded
inline LevelPlayType playType = LevelPlayType::Normal;
inline int ExamId = 0;                      // the running test level's test
inline constexpr int isInBundleLevel = 11;  // up to here modules are loaded without looking for their files

inline int Star = 0;                                 // of a finished math level, 1 to 3
inline int Gold = 0;                                 // earned in the running level
inline std::map<std::string, int> dicGold;           // the best gold of each scene
inline std::map<int, int> dicWrong, dicWrongSecond;  // wrong answers of a test: word from 1 → how many
inline std::map<std::string, int> dicWrongMath;      // the same by scene, for scripts
inline bool haveSkin = false;                        // a scene of the running math level was skipped
inline bool isComplete = false;                      // the end of the running test level was handled
inline int KpCount = 0;                              // turns of the card game
inline int ChineseIndex = 0;                         // the character within the level's material, from 1
inline std::string levelName;

inline bool ForbidPauseScene = false;  // the toolbar does not pause, skip or go back
inline bool ReturnFromStroke = false;  // the strokes course is opened again after writing
// Whether the toolbars belong on the screen, whatever covers them now.
inline bool isShowingToolbar = false, isShowingLevelTool = false;

// Kept for level scripts; nothing else reads them.
inline int TempLevelSpeed = 0;
inline bool isUpdateLevelStatus = false, isMainSceneNew = false;
}  // namespace LevelSceneHelper

}  // namespace sprout
