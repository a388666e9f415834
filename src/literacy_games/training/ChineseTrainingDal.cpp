/*
 * Fetches the learner's results from the server and sends it the result of a level. Both requests
 * answer through a callback and count as successful only if IsAgreed accepts the reply. The
 * answers for a level's characters travel as JSON text inside the word_data field, so JsonMap has
 * to parse them separately.
 */
#include "literacy_games/training/ChineseTrainingDal.h"

#include "accounts/Membership.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"
#include "progress/stores/CourseReset.h"

namespace sprout {

using namespace JsonDataConverter;

DESCRIBE(TrainWord, Field(wordId, word_id), Field(status));

void TrainData::JsonMap(const Value& data) {
  uid = GetString(data, "user_id");
  levelId = GetInt(data, "scene_id");
  star = GetInt(data, "star_status");
  // The text is a JSON document of its own: [{"word_id":7,"status":2}] becomes character 7 with
  // TrainRight. If it is missing or isn't a list, words stays without a value, which is not the
  // same as an empty list.
  const std::string* text = data["word_data"].AsText();
  if (!text) return;
  const auto json = ParseJson(*text);
  if (!json || !json->AsList()) return;
  words.emplace();
  for (const Value& word : *json->AsList())
    words->push_back({GetInt(word, "word_id"), GetInt(word, "status")});
}

namespace ChineseTrainingDal {

// A reply without err_code reads as -1 and so counts as a failure.
static bool IsAgreed(const ApiReply& reply) { return reply.ok && GetInt(reply.Json(), "err_code", -1) == 0; }

void GetTrainingUserList(std::function<void(bool, std::vector<TrainData>)> callback) {
  ChineseNetworkService().CallAPI(
      fmt::format("{}v1/word-train/progress?user_id={}", AppConst::ApiHost.Text(), Membership.UserId()),
      [callback = std::move(callback)](ApiReply reply) {
        if (!IsAgreed(reply)) return callback(false, {});
        HeedReset(AppType::Chinese, reply);
        std::vector<TrainData> list;
        // An accepted reply without a list still reports success, with no results.
        if (const Value::List* rows = reply.Json()["data"].AsList())
          for (const Value& row : *rows) list.emplace_back().JsonMap(row);
        callback(true, std::move(list));
      });
}

void UpdateProgress(const TrainProgress& progress, std::function<void(bool)> callback) {
  ChineseNetworkService().PostAPI(AppConst::ApiHost + "v1/word-train/save",
                                  {{"user_id", std::to_string(Membership.UserId())},
                                   {"scene_id", std::to_string(progress.levelId)},
                                   {"star_status", std::to_string(progress.starStatus)},
                                   {"word_data", JsonHelper::toJson(progress.wordData)}},
                                  [callback = std::move(callback)](ApiReply reply) {
                                    // The callback is empty by default, and calling an empty
                                    // std::function would throw.
                                    if (callback) callback(IsAgreed(reply));
                                  });
}

}  // namespace ChineseTrainingDal
}  // namespace sprout
