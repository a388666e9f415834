#pragma once
// State that pinyin's screens hand each other.
#include "platform/AppConst.h"
#include "platform/PreferenceKey.h"

namespace sprout {
inline constexpr PreferenceKey<int> NeedShowFreeClass{{"kUserSetting_NeedShowFreeClass"}};
// 1: the parents let the child open lessons in any order.
inline constexpr PreferenceKey<int> LevelSkipSwitch{{AppConstSpell::Level_Skip_Switch}};
}  // namespace sprout

namespace sprout::ApplicationUtilSpell {

enum QuitTypeSpell { Main, ReadList, WriteList, SpellList, ExamList };
enum SingleVideoTypeSpell { Opening, Write, Dictionary1, Dictionary2 };
inline QuitTypeSpell quitType = Main;                   // the list to which a level returns
inline SingleVideoTypeSpell singleVideoType = Opening;  // what the video screen plays
inline bool needClearResources = false;                 // when the home screen is next loaded
inline int quitForLevelId = 0;

}  // namespace sprout::ApplicationUtilSpell
