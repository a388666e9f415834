#pragma once
// Lets the parents' page of the pinyin sub-app update the pinyin home that lies behind it. If that home isn't
// open, these functions do nothing.
#include "engine/core/Object.h"

namespace sprout::PinyinHome {

// The object that holds the dialogs of the pinyin home; if the home isn't open, the first canvas.
Object* Popups();
void PlayMusic(bool on);
void ShowLearner();   // updates the learner's picture, the login button and the current lesson on the home
void ShowProgress();  // updates the same as ShowLearner, and the map
void ShowFishTank();  // shows the fish tank on the home, or hides it if parents have turned it off

}  // namespace sprout::PinyinHome
