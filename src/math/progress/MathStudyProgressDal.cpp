/*
 * Configures the shared progress requests for the mathematics levels and adds two requests for the
 * progress in their scenes. Both take the learner's id from the login at the moment of the call,
 * and Typed adapts the caller's callback to the reply.
 */
#include "math/progress/MathStudyProgressDal.h"

#include "platform/AppConst.h"
#include "resources/lists/ListRequest.h"

namespace sprout {

// Each part pairs a name used in requests with the field of the row that it stands for; the names
// needn't agree, as `test` belongs to Exam.
const MathProgressApi MathStudyProgressDal{{.app = AppType::Math,
                                            .listPath = "v1/progress/user-progress",
                                            .savePath = "v1/progress/progress",
                                            .resetPath = "v1/progress/reset",
                                            .batchPath = {},
                                            .parts = {{"game", &StudyProgressInfo::Game},
                                                      {"star", &StudyProgressInfo::Star},
                                                      {"test", &StudyProgressInfo::Exam}}}};

void MathProgressApi::GetSceneProgress(ListCallback<SceneProgressInfo> callback) const {
  MathNetworkService().CallAPI(
      MathAppConst::ApiHost + "v1/progress/user-progress-detail?user_id=" + LearnerOf(app).id,
      Typed(std::move(callback)));
}

// `strJson` must already be JSON text; MathSceneProgressService passes an array of rows.
void MathProgressApi::BatchAddSceneProgress(std::string strJson,
                                            std::function<void(ApiBoolValueInfo)> callback) const {
  MathNetworkService().PostAPI(MathAppConst::ApiHost + "v1/progress/progress-detail",
                               {{"user_id", LearnerOf(app).id}, {"data", std::move(strJson)}},
                               Typed(std::move(callback)));
}

}  // namespace sprout
