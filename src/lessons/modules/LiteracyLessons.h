#pragma once
// Leads through a literacy level: its modules in their order, test levels, and single modules. The knowledge
// courses use it too.
#include "lessons/LessonFlow.h"

namespace sprout {

LessonFlow& LiteracyLessonFlow();

}  // namespace sprout
