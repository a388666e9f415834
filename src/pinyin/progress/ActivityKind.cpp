/*
 * Keeps one constant table that ties each package type to its two result fields and its list of
 * activities; All hands out the whole table, and Of searches it.
 */
#include "pinyin/progress/ActivityKind.h"

namespace sprout {
namespace {

using Lesson = StudyProgressInfoPinYin;
constexpr ActivityKind Kinds[] = {
    {LevelResTypeSpell::Write, &Lesson::Write, &Lesson::Write2, &LessonService::writeList},
    {LevelResTypeSpell::Read, &Lesson::Read, &Lesson::Read2, &LessonService::readList},
    {LevelResTypeSpell::Spell, &Lesson::Spell, &Lesson::Spell2, &LessonService::spellList},
    {LevelResTypeSpell::Exam, &Lesson::Exam, &Lesson::Exam2, &LessonService::examList}};

}  // namespace

std::span<const ActivityKind> ActivityKind::All() { return Kinds; }

// The pointer leads into the constant table, so it stays valid and must not be deleted.
const ActivityKind* ActivityKind::Of(LevelResTypeSpell type) {
  auto found = std::ranges::find(Kinds, type, &ActivityKind::type);
  return found == std::end(Kinds) ? nullptr : found;
}

}  // namespace sprout
