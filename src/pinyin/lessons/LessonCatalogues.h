#pragma once
// Fetches a catalogue of the pinyin lessons and keeps it. `then` hears whether it has come.
#include <functional>

namespace sprout::LessonCatalogues {

void FetchLevels(std::function<void(bool)> then);
void FetchPackages(std::function<void(bool)> then);

}  // namespace sprout::LessonCatalogues
