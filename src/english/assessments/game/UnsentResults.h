#pragma once
// Keeps the results of English assessments on the device until the back end has received them. So the study
// report also contains assessments that were taken offline.
#include "english/assessments/game/EvaluationCounts.h"

namespace sprout::UnsentResults {

// Saves and sends an assessment's results. Results below 0 were not scored, so the earlier results of those
// questions are kept.
void Save(int checkpoint, std::span<const int> results, std::span<const int> counts,
          EvaluationCountSet::Callback callback);
void SendAll(Action then = {});  // sends the current learner's results, then calls `then` even if that failed

}  // namespace sprout::UnsentResults
