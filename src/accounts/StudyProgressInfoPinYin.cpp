/*
 * Fills a lesson's results from a reply by walking the header's name tables, so JsonMap also reads
 * pairs added there.
 */
#include "accounts/StudyProgressInfoPinYin.h"

#include "engine/core/Type.h"
#include "net/Reply.h"

namespace sprout {

DESCRIBE(StudyProgressInfoPinYin, Field(UserId), Field(LevelId), Field(Game), Field(Spell), Field(Spell2),
         Field(Write), Field(Write2), Field(Read), Field(Read2), Field(Exam), Field(Exam2), Field(ExamDate),
         Field(Exam2Date), Field(Star));

void StudyProgressInfoPinYin::JsonMap(const Value& data) {
  using namespace JsonDataConverter;
  UserId = GetString(data, "user_id");
  LevelId = GetInt(data, "scene_id");
  // The pair "pin2" and Spell2, for example, reads "pin2_progress" into Spell2.
  for (auto [name, share] : Shares) this->*share = GetFloat(data, fmt::format("{}_progress", name));
  // These names are already whole keys, so nothing is appended.
  for (auto [name, date] : Dates) this->*date = GetString(data, name);
  Star = GetInt(data, "star_progress");
}

}  // namespace sprout
