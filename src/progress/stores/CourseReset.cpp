#include "progress/stores/CourseReset.h"

#include "ui/PlayTime.h"

namespace sprout {
namespace {

// Stores the mark of a reset from a reply, and returns whether this device didn't know it yet. The mark is
// saved together with the deletion of the old progress.
bool StoreNewMark(AppType app, const std::string& learner, const ApiReply& reply) {
  const std::string mark = JsonDataConverter::GetString(reply.Json(), "reset");
  const std::string key = fmt::format("CourseReset_{}_{}", SubApps::Of(app).name, learner);
  if (mark.empty() || Preferences::GetText(key) == mark) return false;
  Preferences::Set(key, mark);
  return true;
}

}  // namespace

void HeedReset(AppType app, const ApiReply& reply) {
  const std::string learner = LearnerOf(app).id;
  const bool isOwn = JsonDataConverter::GetString(reply.Json(), "user_id") == learner;
  if (isOwn && StoreNewMark(app, learner, reply)) ForgetCourse(app, ResetBy::AnotherDevice);
}

void HeedOwnReset(AppType app, const std::string& learner, const ApiReply& reply) {
  if (!OpenReply(reply) || learner != LearnerOf(app).id) return;
  StoreNewMark(app, learner, reply);
  ForgetCourse(app, ResetBy::ThisDevice);
}

void ForgetCourse(AppType app, ResetBy device) {
  BehaviourOf(app).ForgetProgress(device);
  PlayTimeOf(app).ForgetDay();
}

}  // namespace sprout
