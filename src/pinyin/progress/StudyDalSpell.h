#pragma once
// Requests to the back end about a learner's progress in the pinyin lessons. Each callback is called
// exactly once.
#include <functional>

#include "accounts/StudyProgressInfoPinYin.h"
#include "net/Reply.h"
#include "platform/SubApp.h"

namespace sprout {

struct StudyDalSpell {
  using Lesson = StudyProgressInfoPinYin;
  static constexpr AppType app = AppType::Spell;

  // `userId` is the learner to whom the progress belongs; it is empty if the request failed.
  static void GetStudyProgress(std::function<void(ApiModelListInfo<Lesson>, std::string userId)> callback);
  static void UpdateProgress(const Lesson& progressInfo, std::function<void(ApiModelInfo<Lesson>)> callback);
  // The callback receives how many more times the learner's progress may be reset.
  static void ResetStudyProgress(const std::string& userId, std::function<void(ApiIntValueInfo)> callback);
};

}  // namespace sprout
