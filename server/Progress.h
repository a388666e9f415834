#pragma once
// Handles learners' progress and coins. The back ends differ only in the names of fields.
#include "Call.h"

namespace sprout::server {

// These handlers work on the list that their endpoint names in `about`.
Answer GetRows(Call& call);
Answer SaveRow(Call& call);       // saves one row, sent as form fields
Answer SaveRows(Call& call);      // saves the rows of the JSON array in the form field "data"
Answer ClearRows(Call& call);     // clears a list and the lists that depend on it
Answer ResetLessons(Call& call);  // clears the learner's lessons; returns how many more times that is allowed

Answer GetLearnedWords(Call& call);
Answer GetStatistics(Call& call);  // returns a summary for each level
Answer GetAttempts(Call& call);    // returns the number of today's speaking attempts
Answer SaveAttempts(Call& call);
Answer GetSkippedWords(Call& call);
Answer SaveSkippedWords(Call& call);

Answer AddCoins(Call& call);       // receives a list of awards; each "mark" counts only once
Answer AddCoinNumber(Call& call);  // receives one award with a given number of coins
Answer AddReward(Call& call);      // gives a fixed number of coins, once for each level

// An account's lessons, with the ids of the request's back end.
Value ProgressRows(Call& call, int64_t account);

time_t Midnight(time_t time);  // the time at which the day of the given time began

}  // namespace sprout::server
