#pragma once
// The requests that fetch and save the learner's progress in literacy levels. `StudyProgressDal_Old` is for
// progress from earlier versions of the application, in which one level was as long as six levels are now.
#include "progress/stores/ProgressApi.h"
#include "progress/stores/StudyProgressInfo.h"

namespace sprout {

extern const ProgressApi<StudyProgressInfo> StudyProgressDal, StudyProgressDal_Old;

}  // namespace sprout
