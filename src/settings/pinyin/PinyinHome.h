#pragma once
// Lets pinyin's parents' page update the pinyin home behind it. Without that home, these functions do
// nothing.
#include "engine/core/Object.h"

namespace sprout::PinyinHome {

Object* Popups();  // the layer for the home's dialogs; without a home, the first canvas
void PlayMusic(bool on);
void ShowLearner();   // updates portrait, login button and lesson
void ShowProgress();  // updates portrait, login button, lesson and map
void ShowFishTank();  // shows or hides the fish tank according to the setting

}  // namespace sprout::PinyinHome
