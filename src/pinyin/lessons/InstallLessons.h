#pragma once
// Gives the film players and the tracing screens access to the running pinyin lesson, so that they don't
// depend on the code of the lessons.

namespace sprout::pinyin {

void InstallLessons();

}  // namespace sprout::pinyin
