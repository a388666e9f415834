#pragma once
// Registers the pinyin lessons with the film players and the tracing screens, which don't include them.

namespace sprout::pinyin {

void InstallLessons();

}  // namespace sprout::pinyin
