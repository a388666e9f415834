#include "progress/stores/CourseReset.h"

#include "platform/SubAppBehaviour.h"

namespace sprout {

void HeedReset(AppType app, const ApiReply& reply) {
  const std::string learner = LearnerOf(app).id, mark = JsonDataConverter::GetString(reply.Json(), "reset");
  if (mark.empty() || JsonDataConverter::GetString(reply.Json(), "user_id") != learner) return;
  const std::string key = fmt::format("CourseReset_{}_{}", SubApps::Of(app).name, learner);
  if (Preferences::GetText(key) == mark) return;
  Preferences::Set(key, mark);  // is saved together with what is dropped
  BehaviourOf(app).ForgetProgress();
}

}  // namespace sprout
