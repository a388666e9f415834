/*
 * Builds the requests that fetch, store and reset a learner's pinyin progress, and turns each
 * reply into the type that the callback expects. Replies to the fetch and reset requests go
 * through HeedReset or HeedOwnReset first, before the caller sees the result.
 */
#include "pinyin/progress/StudyDalSpell.h"

#include "accounts/Membership.h"
#include "engine/files/Digest.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"
#include "progress/stores/CourseReset.h"

namespace sprout {
namespace {

using Lesson = StudyProgressInfoPinYin;

// The default is evaluated at each call, so it is the learner of that moment. The address already
// contains a "?", so further parameters are added with "&".
std::string Address(std::string_view path, const std::string& userId = MembershipPinYin.UserId()) {
  return AppConstSpell::ApiHost + fmt::format("v1/progress/{}?user_id={}", path, EscapeUrl(userId));
}

}  // namespace

void StudyDalSpell::GetStudyProgress(std::function<void(ApiModelListInfo<Lesson>, std::string)> callback) {
  NetworkServiceSpell().CallAPI(Address("user-progress"), [callback](const ApiReply& reply) {
    HeedReset(app, reply);
    callback(GetModelList<Lesson>(reply),
             reply.ok ? JsonDataConverter::GetString(reply.Json(), "user_id") : "");
  });
}

void StudyDalSpell::UpdateProgress(const Lesson& lesson, std::function<void(ApiModelInfo<Lesson>)> callback) {
  TextPairs form;
  // Zeros and empty dates are left out, so the form names only what the learner has achieved.
  for (auto [name, share] : Lesson::Shares)
    if (lesson.*share > 0) form.emplace_back(name, fmt::format("{}", lesson.*share));
  for (auto [name, date] : Lesson::Dates)
    if (!(lesson.*date).empty()) form.emplace_back(name, lesson.*date);
  if (lesson.Star > 0) form.emplace_back("star", std::to_string(lesson.Star));
  NetworkServiceSpell().PostAPI(fmt::format("{}&scene_id={}", Address("progress"), lesson.LevelId),
                                std::move(form), Typed(callback));
}

void StudyDalSpell::ResetStudyProgress(const std::string& userId,
                                       std::function<void(ApiIntValueInfo)> callback) {
  // Takes the id from the caller and keeps a copy, because the reply comes after this function has
  // returned.
  NetworkServiceSpell().CallAPI(Address("reset", userId),
                                [userId, callback = Typed(callback)](const ApiReply& reply) {
                                  HeedOwnReset(app, userId, reply);
                                  callback(reply);
                                });
}

}  // namespace sprout
