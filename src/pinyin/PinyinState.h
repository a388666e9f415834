#pragma once
// State that pinyin's screens pass to each other.
#include "platform/AppConst.h"
#include "platform/PreferenceKey.h"

namespace sprout {
inline constexpr PreferenceKey<int> NeedShowFreeClass{{"kUserSetting_NeedShowFreeClass"}};
// 1: the parents let the child open pinyin lessons in any order.
inline constexpr PreferenceKey<int> LevelSkipSwitch{{AppConstSpell::Level_Skip_Switch}};
}  // namespace sprout

namespace sprout::ApplicationUtilSpell {

enum QuitTypeSpell { Main, ReadList, WriteList, SpellList, ExamList };
enum SingleVideoTypeSpell { Opening, Write, Dictionary1, Dictionary2 };
inline QuitTypeSpell quitType = Main;                   // the list that opens when the child leaves a lesson
inline SingleVideoTypeSpell singleVideoType = Opening;  // the film that the video screen plays
inline bool needClearResources = false;  // frees the lesson's resources when the home is next loaded
inline int quitForLevelId = 0;

}  // namespace sprout::ApplicationUtilSpell
