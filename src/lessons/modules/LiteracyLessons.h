#pragma once
// Runs literacy levels: their modules in order, test levels, and single modules. Also used by the knowledge
// courses.
#include "lessons/LessonFlow.h"

namespace sprout {

LessonFlow& LiteracyLessonFlow();

}  // namespace sprout
