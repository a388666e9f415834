/*
 * Stores the results of an assessment as a text in the preferences, sends them, and removes the
 * text once the back end has accepted them. Save writes before it sends, so a failed request
 * leaves the text waiting. SendAll walks through the checkpoints from 1 and passes waiting texts
 * to Save again, one request after the other.
 */
#include "english/assessments/game/UnsentResults.h"

#include "accounts/Membership.h"
#include "engine/files/Preferences.h"
#include "english/progress/EnglishStudyProgressService.h"

namespace sprout::UnsentResults {
namespace {

// Returns the preference key for the results of an assessment that weren't sent yet. The stored text has one
// digit for each question, or '-' if the question has no result.
std::string KeyOf(int checkpoint) {
  return fmt::format("EN_UnsentAssessment_{}_{}", EnglishMembership.UserId(), checkpoint);
}

std::vector<int> ResultsIn(std::string_view digits) {
  std::vector<int> results;
  for (char digit : digits) results.push_back(digit == '-' ? -1 : digit - '0');
  return results;
}

void SendFrom(int checkpoint, Action then) {
  while (checkpoint <= EnglishLessonCount && !Preferences::Has(KeyOf(checkpoint))) ++checkpoint;
  if (checkpoint > EnglishLessonCount) return then ? then() : void();
  const std::vector<int> results = ResultsIn(Preferences::GetText(KeyOf(checkpoint)));
  Save(checkpoint, results, std::vector<int>(results.size()), [checkpoint, then](bool ok, std::string) {
    // After a failure the walk continues past the last lesson, which ends it and still calls
    // `then`.
    SendFrom(ok ? checkpoint + 1 : EnglishLessonCount + 1, then);
  });
}

}  // namespace

void Save(int checkpoint, std::span<const int> results, std::span<const int> counts,
          EvaluationCountSet::Callback callback) {
  const std::string key = KeyOf(checkpoint), earlier = Preferences::GetText(key);
  std::string digits;
  // A negative result takes the character at the same place in the waiting text, or '-' if there
  // is none: 1, -1, 0 over "011" gives "110".
  for (size_t i = 0; i < results.size(); ++i)
    digits += results[i] >= 0 ? char('0' + results[i]) : i < earlier.size() ? earlier[i] : '-';
  Preferences::Set(key, std::string_view(digits));
  EvaluationCountSet::Saveresult(checkpoint, EnglishMembership.UserId(), ResultsIn(digits), counts,
                                 [key, digits, callback = std::move(callback)](bool ok, std::string text) {
                                   // Another Save may have stored newer results while this request
                                   // ran; those must stay until they have been sent themselves.
                                   if (ok && Preferences::GetText(key) == digits) Preferences::Remove(key);
                                   callback(ok, std::move(text));
                                 });
}

void SendAll(Action then) { SendFrom(1, std::move(then)); }

}  // namespace sprout::UnsentResults
