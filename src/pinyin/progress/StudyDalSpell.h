#pragma once
// A learner's pinyin lessons at the back end. Each callback comes once.
#include <functional>

#include "accounts/StudyProgressInfoPinYin.h"
#include "net/Reply.h"
#include "platform/SubApp.h"

namespace sprout {

struct StudyDalSpell {
  using Lesson = StudyProgressInfoPinYin;
  static constexpr AppType app = AppType::Spell;

  // `userId` is that of the learner to whom the list belongs, empty without an answer.
  static void GetStudyProgress(std::function<void(ApiModelListInfo<Lesson>, std::string userId)> callback);
  static void UpdateProgress(const Lesson& progressInfo, std::function<void(ApiModelInfo<Lesson>)> callback);
  // Answered with the number of resets that are left.
  static void ResetStudyProgress(const std::string& userId, std::function<void(ApiIntValueInfo)> callback);
};

}  // namespace sprout
