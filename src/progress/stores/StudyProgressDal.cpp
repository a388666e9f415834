/*
 * Defines two constant sets of request paths for literacy progress, one for the current levels and
 * one for the older, longer ones. Both take their parts from one table, which pairs the name of a
 * part with the field of StudyProgressInfo that holds its value, so a part added there reaches
 * both.
 */
#include "progress/stores/StudyProgressDal.h"

namespace sprout {
namespace {
// The part "test" is stored in the field Exam. The table stays above the two objects because they
// read it while they are initialised, and that happens from top to bottom within a file.
const std::vector<ProgressApi<StudyProgressInfo>::Part> Parts{{"game", &StudyProgressInfo::Game},
                                                              {"star", &StudyProgressInfo::Star},
                                                              {"test", &StudyProgressInfo::Exam}};
}

const ProgressApi<StudyProgressInfo> StudyProgressDal{.app = AppType::Chinese,
                                                      .listPath = "v1/progress/user-progress-new",
                                                      .savePath = "v1/progress/progress-new",
                                                      .resetPath = "v1/progress/reset-new",
                                                      .batchPath = "v1/progress/batch-progress",
                                                      .parts = Parts};
// It has no batchPath, so BatchAddProgress has no address to use here; BatchUpdateCloud sends its
// rows through StudyProgressDal.
const ProgressApi<StudyProgressInfo> StudyProgressDal_Old{.app = AppType::Chinese,
                                                          .listPath = "v1/progress/user-progress",
                                                          .savePath = "v1/progress/progress",
                                                          .resetPath = "v1/progress/reset",
                                                          .batchPath = {},
                                                          .parts = Parts,
                                                          .logsReplies = false};

}  // namespace sprout
