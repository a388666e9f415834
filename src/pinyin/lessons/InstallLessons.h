#pragma once
// Hands the pinyin lessons to those who serve them without knowing them: downloads, film players, tracing.

namespace sprout::pinyin {

void InstallLessons();

}  // namespace sprout::pinyin
