#include "english/report/StudyDal.h"

#include "accounts/Membership.h"
#include "english/assessments/game/UnsentResults.h"
#include "platform/AppConst.h"

namespace sprout {

using namespace JsonDataConverter;

static bool Read(StudyInfo::Counts& counts, const Value& data) {
  counts = {GetInt(data, "total"), GetInt(data, "good"), GetInt(data, "bad")};
  return data.AsRecord();
}

bool StudyInfo::JsonMap(const Value& data) {
  Word = GetInt(data, "word");
  Sentence = GetInt(data, "sentence");
  return Read(Listen_word, data["listen"]["word"]) && Read(Listen_sentence, data["listen"]["sentence"]) &&
         Read(Read_word, data["read"]["word"]) && Read(Read_sentence, data["read"]["sentence"]);
}

void StudyDetailInfo::JsonMap(const Value& data) {
  content = GetString(data, "content");
  result = GetInt(data, "result");
  level_id = GetInt(data, "scene_id");
  content_id = GetInt(data, "content_id");
}

void TipInfo::JsonMap(const Value& data) {
  module = GetString(data, "module");
  scene_id = GetInt(data, "scene_id");
}

static std::string AddressOf(const char* path, const std::string& more = {}) {
  return EnglishAppConst::ApiHost + fmt::format("{}?user_id={}{}", path, EnglishMembership.UserId(), more);
}

void StudyDal::GetList(std::function<void(ApiModelInfo<StudyInfo>)> callback) {
  UnsentResults::SendAll([callback] {
    EnglishNetworkService().CallAPI(AddressOf("v1/achievement/stats"), [callback](const ApiReply& reply) {
      auto info = GetModel<StudyInfo>(reply);
      if (!info && OpenReply(reply)) info = {UnreadableReply(), {}};
      callback(std::move(info));
    });
  });
}

void StudyDal::GetDetail(const std::string& test_type, const std::string& content_type,
                         ListCallback<StudyDetailInfo> callback) {
  FetchList(EnglishNetworkService(),
            AddressOf("v1/test/detail", "&test_type=" + test_type + "&content_type=" + content_type),
            callback);
}

void StudyDal::GetTip(int content_id, ListCallback<TipInfo> callback) {
  FetchList(EnglishNetworkService(), AddressOf("v1/test/link", fmt::format("&content_id={}", content_id)),
            callback);
}

}  // namespace sprout
