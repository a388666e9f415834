#pragma once
// Stores the result of each question in the English assessments, and makes the report for parents.
#include "Call.h"

namespace sprout::server {

Answer SaveResults(Call& call);
Answer GetAchievements(Call& call);
// Returns the questions of one kind that the learner has answered, for example words by listening.
Answer GetTestedItems(Call& call);

}  // namespace sprout::server
