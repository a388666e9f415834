#pragma once
// The desktop's answer to "ShowPhotoWindow": a file chooser for pictures. It begins in the folder "Photos" of
// the data folder if there is one, else among the user's own pictures.
#include "engine/core/Value.h"

namespace sprout {

void AddPhotoAnswers(Record& answers);

}  // namespace sprout
