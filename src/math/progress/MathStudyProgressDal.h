#pragma once
// Requests to the server for a learner's progress in the mathematics levels and in their scenes.
#include "progress/stores/ProgressApi.h"
#include "progress/stores/StudyProgressInfo.h"

namespace sprout {

struct MathProgressApi : ProgressApi<StudyProgressInfo> {
  void GetSceneProgress(std::function<void(ApiModelListInfo<SceneProgressInfo>)> callback) const;
  void BatchAddSceneProgress(std::string strJson, std::function<void(ApiBoolValueInfo)> callback) const;
};
extern const MathProgressApi MathStudyProgressDal;

}  // namespace sprout
