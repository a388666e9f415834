/*
 * Looks up activities by their position in a list of lesson numbers, where position 1 is the first
 * entry.
 */
#include "pinyin/lessons/LessonService.h"

#include <algorithm>

namespace sprout {

int LessonService::Activities::CountIn(int levelId) const {
  return int(std::ranges::count(lessons, levelId));
}

int LessonService::Activities::FirstIn(int levelId) const {
  const auto found = std::ranges::find(lessons, levelId);
  return found == lessons.end() ? 0 : int(found - lessons.begin()) + 1;
}

int LessonService::Activities::LessonOf(int index) const {
  return index >= 1 && index <= int(lessons.size()) ? lessons[size_t(index - 1)] : 0;
}

// Compares neighbours, so equal lessons must stand side by side. In `writeList`, activities 5 and
// 6 both belong to lesson 7: 6 is a second one, 5 isn't.
bool LessonService::Activities::IsSecond(int index) const {
  return LessonOf(index) != 0 && LessonOf(index) == LessonOf(index - 1);
}

}  // namespace sprout
