#pragma once
// The pinyin home behind the parents' page. Where there is none, nothing happens.
#include "engine/core/Object.h"

namespace sprout::PinyinHome {

Object* Popups();  // the layer of its dialogs; without a home, the first canvas
void PlayMusic(bool on);
void ShowLearner();   // portrait, login button and lesson
void ShowProgress();  // the same, and the map
void ShowFishTank();  // as the setting says

}  // namespace sprout::PinyinHome
