#pragma once
// The parts of the pinyin back end besides lessons: trainings, cups, messages, and the ranking of learners.
#include "Call.h"

namespace sprout::server {

Answer SaveTrainings(Call& call);
Answer GetTrainings(Call& call);
Answer GetCups(Call& call);

// The end of the path says whom the ranking contains, such as "nearby" or "school".
Answer GetRanking(Call& call);
Answer Follow(Call& call);
Answer Unfollow(Call& call);

Answer GetMessages(Call& call);
Answer GetUnreadMessages(Call& call);
Answer ReadMessage(Call& call);

}  // namespace sprout::server
