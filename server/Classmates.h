#pragma once
// The pinyin back end besides lessons: trainings, cups, messages, and how others are doing.
#include "Call.h"

namespace sprout::server {

Answer SaveTrainings(Call& call);
Answer GetTrainings(Call& call);
Answer GetCups(Call& call);

Answer GetRanking(Call& call);  // the last part of the path says of whom
Answer Follow(Call& call);
Answer Unfollow(Call& call);

Answer GetMessages(Call& call);
Answer GetUnreadMessages(Call& call);
Answer ReadMessage(Call& call);

}  // namespace sprout::server
