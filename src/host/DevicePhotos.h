#pragma once
// Answers the device call "ShowPhotoWindow" with a file chooser for pictures. It starts in the folder
// "Photos" of the data folder if that exists, otherwise in the user's own picture folder.
#include "engine/core/Value.h"

namespace sprout {

void AddPhotoAnswers(Record& answers);

}  // namespace sprout
