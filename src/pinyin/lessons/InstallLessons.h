#pragma once
// Hands the pinyin lessons to those who serve them without knowing them: film players and tracing.

namespace sprout::pinyin {

void InstallLessons();

}  // namespace sprout::pinyin
