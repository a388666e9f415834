#pragma once
// Literacy levels at the back end. The old ones each stood for a whole unit of today's.
#include "progress/stores/ProgressApi.h"
#include "progress/stores/StudyProgressInfo.h"

namespace sprout {

extern const ProgressApi<StudyProgressInfo> StudyProgressDal, StudyProgressDal_Old;

}  // namespace sprout
