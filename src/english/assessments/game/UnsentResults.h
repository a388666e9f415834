#pragma once
// Keeps the results of English assessments on the device until the back end has received them, so that the
// study report also contains assessments taken offline.
#include "english/assessments/game/EvaluationCounts.h"

namespace sprout::UnsentResults {

// Saves and sends the results of an assessment. A negative result means that the answer wasn't scored; the
// question then keeps its earlier result.
void Save(int checkpoint, std::span<const int> results, std::span<const int> counts,
          EvaluationCountSet::Callback callback);
// Sends all waiting results of the current learner. Calls `then` afterwards, even if sending has failed.
void SendAll(Action then = {});

}  // namespace sprout::UnsentResults
