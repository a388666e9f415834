/*
 * Asks the server for the numbers in the study report, for single answers, and for the lessons
 * that teach a word or sentence. Each request gets its address from AddressOf, which adds the
 * learner's id, and hands its callback a typed result or an error.
 */
#include "english/report/StudyDal.h"

#include "accounts/Membership.h"
#include "english/assessments/game/UnsentResults.h"
#include "platform/AppConst.h"

namespace sprout {

using namespace JsonDataConverter;

static bool Read(const Value& data, int& total, int& good, int& bad) {
  total = GetInt(data, "total");
  good = GetInt(data, "good");
  bad = GetInt(data, "bad");
  return data.AsRecord();
}

bool StudyInfo::JsonMap(const Value& data) {
  Word = GetInt(data, "word");
  Sentence = GetInt(data, "sentence");
  // Stops at the first kind that isn't a record. The kinds after it then keep their zeros, while
  // the counts read before stay filled in.
  return Read(data["listen"]["word"], Listen_word_total, Listen_word_good, Listen_word_bad) &&
         Read(data["listen"]["sentence"], Listen_sentence_total, Listen_sentence_good, Listen_sentence_bad) &&
         Read(data["read"]["word"], Read_word_total, Read_word_good, Read_word_bad) &&
         Read(data["read"]["sentence"], Read_sentence_total, Read_sentence_good, Read_sentence_bad);
}

DESCRIBE(StudyDetailInfo, Field(content), Field(result), Field(level_id, scene_id), Field(content_id));

DESCRIBE(TipInfo, Field(module), Field(scene_id));

// `more` must begin with "&", because the user id has already opened the query: "&content_id=7"
// gives "?user_id=...&content_id=7".
static std::string AddressOf(const char* path, const std::string& more = {}) {
  return EnglishAppConst::ApiHost + fmt::format("{}?user_id={}{}", path, EnglishMembership.UserId(), more);
}

void StudyDal::GetList(std::function<void(ApiModelInfo<StudyInfo>)> callback) {
  // Waits for the stored results to be sent, so that the statistics can include them.
  UnsentResults::SendAll([callback] {
    EnglishNetworkService().CallAPI(AddressOf("v1/achievement/stats"), [callback](const ApiReply& reply) {
      auto info = GetModel<StudyInfo>(reply);
      // If OpenReply accepts the reply but no StudyInfo could be read from it, the caller gets the
      // error for an unreadable reply. Otherwise `info` goes on as GetModel returned it.
      if (!info && OpenReply(reply)) info = {UnreadableReply(), {}};
      callback(std::move(info));
    });
  });
}

void StudyDal::GetDetail(const std::string& test_type, const std::string& content_type,
                         ListCallback<StudyDetailInfo> callback) {
  EnglishNetworkService().CallAPI(
      AddressOf("v1/test/detail", "&test_type=" + test_type + "&content_type=" + content_type),
      Typed(callback));
}

void StudyDal::GetTip(int content_id, ListCallback<TipInfo> callback) {
  EnglishNetworkService().CallAPI(AddressOf("v1/test/link", fmt::format("&content_id={}", content_id)),
                                  Typed(callback));
}

}  // namespace sprout
