#pragma once
// Handles requests about learners' progress and coins. All sub-apps work in the same way; only the names of
// fields differ.
#include "Call.h"

namespace sprout::server {

// The endpoint's field `argument` names the learner's list with which the next four functions work.
Answer GetRows(Call& call);
// Saves a row of a learner's list; the request has the row as form fields.
Answer SaveRow(Call& call);
// Saves several rows of a learner's list; the request has them as a JSON array.
Answer SaveRows(Call& call);
// Clears a learner's list, and other lists that depend on it.
Answer ClearRows(Call& call);
// Resets the learner's progress in all lessons. Returns how many more times this is allowed.
Answer ResetLessons(Call& call);

Answer GetLearnedWords(Call& call);
// Returns for each level how many of its tasks the learner has finished.
Answer GetStatistics(Call& call);
// Returns how often the learner has tried each speaking exercise today.
Answer GetAttempts(Call& call);
Answer SaveAttempts(Call& call);
Answer GetSkippedWords(Call& call);
Answer SaveSkippedWords(Call& call);

// Adds the coins of several awards. An award that is sent twice counts only once.
Answer AddCoins(Call& call);
// Adds the coins of a single award; the client sends their number.
Answer AddCoinNumber(Call& call);
// Adds a fixed number of coins when a learner reaches a level. Each level counts only once.
Answer AddReward(Call& call);

// Returns the progress of an account in its lessons, with the user id that belongs to the request's sub-app.
Value ProgressRows(Call& call, int64_t account);

// Returns whether a time is on this day. Times after today are possible if the clock was wrong.
bool IsToday(time_t time);

}  // namespace sprout::server
