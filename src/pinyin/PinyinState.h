#pragma once
// Variables through which the pinyin sub-app's screens pass information to each other.
#include "platform/AppConst.h"
#include "platform/PreferenceKey.h"

namespace sprout {
// If this is 1, the parents let the child open the pinyin lessons in any order; if it is 0, only one after
// another.
inline constexpr PreferenceKey<int> LevelSkipSwitch{{AppConstSpell::Level_Skip_Switch}};
}  // namespace sprout

namespace sprout::ApplicationUtilSpell {

enum QuitTypeSpell { Main, ReadList, WriteList, SpellList, ExamList };
enum SingleVideoTypeSpell { Opening, Write, Dictionary1, Dictionary2 };
// The screen that opens when the child leaves a lesson: one of the lists of pinyin activities, such as
// reading or writing, or the pinyin home screen (`Main`).
inline QuitTypeSpell quitType = Main;
inline SingleVideoTypeSpell singleVideoType = Opening;  // the film that the video screen plays next
// If true, the next visit to the pinyin home screen frees the lesson's resources.
inline bool needClearResources = false;
inline int quitForLevelId = 0;

}  // namespace sprout::ApplicationUtilSpell
