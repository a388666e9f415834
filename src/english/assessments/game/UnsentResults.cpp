#include "english/assessments/game/UnsentResults.h"

#include "accounts/Membership.h"
#include "engine/files/Preferences.h"
#include "english/progress/EnglishStudyProgressService.h"

namespace sprout::UnsentResults {
namespace {

// The key of an assessment's results; its value has a digit for each question.
std::string KeyOf(int checkpoint) {
  return fmt::format("EN_UnsentAssessment_{}_{}", EnglishMembership.UserId(), checkpoint);
}

void SendFrom(int checkpoint, Action then) {
  while (checkpoint <= EnglishLessonCount && !Preferences::Has(KeyOf(checkpoint))) ++checkpoint;
  if (checkpoint > EnglishLessonCount) return then ? then() : void();
  std::vector<int> results;
  for (char digit : Preferences::GetText(KeyOf(checkpoint))) results.push_back(digit - '0');
  Save(checkpoint, results, std::vector<int>(results.size()), [checkpoint, then](bool ok, std::string) {
    SendFrom(ok ? checkpoint + 1 : EnglishLessonCount + 1, then);
  });
}

}  // namespace

void Save(int checkpoint, std::span<const int> results, std::span<const int> counts,
          EvaluationCountSet::Callback callback) {
  std::string digits;
  for (int result : results) digits += char('0' + result);
  const std::string key = KeyOf(checkpoint);
  Preferences::Set(key, std::string_view(digits));
  EvaluationCountSet::Saveresult(checkpoint, EnglishMembership.UserId(), results, counts,
                                 [key, digits, callback = std::move(callback)](bool ok, std::string text) {
                                   if (ok && Preferences::GetText(key) == digits) Preferences::Remove(key);
                                   callback(ok, std::move(text));
                                 });
}

void SendAll(Action then) { SendFrom(1, std::move(then)); }

}  // namespace sprout::UnsentResults
