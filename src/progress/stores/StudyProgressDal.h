#pragma once
// The requests for progress in literacy levels. `StudyProgressDal_Old` reads that of earlier versions, in
// which one level was as long as a unit of six levels is now.
#include "progress/stores/ProgressApi.h"
#include "progress/stores/StudyProgressInfo.h"

namespace sprout {

extern const ProgressApi<StudyProgressInfo> StudyProgressDal, StudyProgressDal_Old;

}  // namespace sprout
