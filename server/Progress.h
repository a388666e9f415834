#pragma once
// Learners' progress and coins. The back ends differ in the names of fields only.
#include "Call.h"

namespace sprout::server {

// Answers of endpoints whose `about` names the list.
Answer GetRows(Call& call);
Answer SaveRow(Call& call);       // one row, from the form
Answer SaveRows(Call& call);      // those of the JSON array in the field "data"
Answer ClearRows(Call& call);     // and of the lists that follow from it
Answer ResetLessons(Call& call);  // as often as an account may; answers how often it still may

Answer GetLearnedWords(Call& call);
Answer GetStatistics(Call& call);  // a summary of each level's scenes
Answer GetAttempts(Call& call);    // at speaking, today
Answer SaveAttempts(Call& call);
Answer GetSkippedWords(Call& call);
Answer SaveSkippedWords(Call& call);

Answer AddCoins(Call& call);       // a ledger of awards; each "mark" counts once
Answer AddCoinNumber(Call& call);  // one award of a given size
Answer AddReward(Call& call);      // one of a fixed size, once for each level

Value ProgressRows(Call& call, int64_t account);  // of the call's back end

time_t Midnight(time_t time);  // with which its day begins

}  // namespace sprout::server
