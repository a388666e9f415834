#pragma once
// The results of assessments stay on the device until the back end has them, so that an assessment taken
// without a network still reaches the study report.
#include "english/assessments/game/EvaluationCounts.h"

namespace sprout::UnsentResults {

// In the place of earlier results of that assessment. Those below 0 were not measured: the earlier ones stay.
void Save(int checkpoint, std::span<const int> results, std::span<const int> counts,
          EvaluationCountSet::Callback callback);
void SendAll(Action then = {});  // of the learner who is logged in; `then` runs in any case

}  // namespace sprout::UnsentResults
