#pragma once
// Runs the levels of the literacy sub-app: whole levels with all their modules, single modules, and test
// levels. The knowledge courses use this code, too.
#include "lessons/LessonFlow.h"

namespace sprout {

LessonFlow& LiteracyLessonFlow();

}  // namespace sprout
