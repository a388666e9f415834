#pragma once
// Handles the requests of the pinyin sub-app about trainings, trophies, messages and the ranking of learners.
#include "Call.h"

namespace sprout::server {

Answer SaveTrainings(Call& call);
Answer GetTrainings(Call& call);
Answer GetCups(Call& call);

// Returns a ranking of learners. The end of the request's path says which learners it contains, such as
// "nearby" or "school".
Answer GetRanking(Call& call);
Answer Follow(Call& call);
Answer Unfollow(Call& call);

Answer GetMessages(Call& call);
Answer GetUnreadMessages(Call& call);
Answer ReadMessage(Call& call);

}  // namespace sprout::server
