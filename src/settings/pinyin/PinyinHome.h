#pragma once
// Lets the parents' page of the pinyin sub-app update the pinyin home screen that lies behind it. If that
// home screen isn't open, these functions do nothing.
#include "engine/core/Object.h"

namespace sprout::PinyinHome {

// The object that holds the dialogs of the pinyin home screen; if the home screen isn't open, the first
// canvas.
Object* Popups();
void PlayMusic(bool on);
// Updates the learner's profile picture, the login button and the current lesson on the home screen.
void ShowLearner();
void ShowProgress();  // updates the same as ShowLearner, and the map
void ShowFishTank();  // shows the fish tank on the home screen, or hides it if parents have turned it off

}  // namespace sprout::PinyinHome
