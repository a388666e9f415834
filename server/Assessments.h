#pragma once
// The results of the English assessments for each question, and the report for parents.
#include "Call.h"

namespace sprout::server {

Answer SaveResults(Call& call);
Answer GetAchievements(Call& call);
Answer GetTestedItems(Call& call);  // returns the questions of one kind of test and content

}  // namespace sprout::server
