#pragma once
// Lets the user choose a photo when the application calls "ShowPhotoWindow" on the device. The list starts in
// the subfolder "Photos" of the application's data folder. If there is none, it starts in the user's own
// folder for pictures.
#include "engine/core/Value.h"

namespace sprout {

void AddPhotoAnswers(Record& answers);

}  // namespace sprout
