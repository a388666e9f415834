#pragma once
// Results of the English assessments, question by question, and the report that parents see.
#include "Call.h"

namespace sprout::server {

Answer SaveResults(Call& call);
Answer GetAchievements(Call& call);
Answer GetTestedItems(Call& call);  // of one kind of test and content

}  // namespace sprout::server
