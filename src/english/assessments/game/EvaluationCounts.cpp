#include "english/assessments/game/EvaluationCounts.h"

#include "platform/AppConst.h"

namespace sprout {

using namespace JsonDataConverter;

void EvaluationCountList::JsonMap(const Value& data) {
  scene_id = GetInt(data, "scene_id");
  sn = GetInt(data, "sn");
  umbern = GetInt(data, "number");
}
DESCRIBE(EvaluationCountList, Field(scene_id), Field(sn), Field(umbern));

std::vector<EvaluationCountList> MergeCounts(std::vector<EvaluationCountList> local,
                                             const std::vector<EvaluationCountList>& server) {
  if (local.empty()) return server;
  for (auto& own : local)
    for (const auto& other : server)
      if (duibinew()(own, other)) own.umbern = std::max(own.umbern, other.umbern);
  local.insert(local.end(), server.begin(), server.end());
  std::vector<EvaluationCountList> merged;
  for (const auto& row : local)
    if (std::ranges::none_of(merged, std::bind_front(duibinew(), row))) merged.push_back(row);
  return merged;
}

namespace EvaluationCountSet {

static void Post(const char* path, TextPairs fields, int sceneId, int userId, Callback callback) {
  fields.emplace_back("user_id", std::to_string(userId));
  fields.emplace_back("scene_id", std::to_string(sceneId));
  EnglishNetworkService().PostAPI(EnglishAppConst::ApiHost + path, std::move(fields),
                                  [callback = std::move(callback)](const ApiReply& reply) {
                                    const Envelope envelope = OpenReply(reply);
                                    if (envelope) callback(true, GetString(reply.Json(), "data"));
                                    else callback(false, envelope.ErrMsg);
                                  });
}

void GetEvaluationList(int UserId, ListCallback callback) {
  EnglishNetworkService().CallAPI(
      EnglishAppConst::ApiHost + fmt::format("v1/test/api-count?user_id={}", UserId),
      [callback = std::move(callback)](const ApiReply& reply) {
        auto rows = GetModelList<EvaluationCountList>(reply);
        callback(bool(rows), rows.ErrMsg, reply.text, std::move(rows.Data));
      });
}

void SyncApiCount(int scene_id, int UserId, std::span<const int> receiptList, Callback callback) {
  TextPairs fields;
  for (int count : receiptList) fields.emplace_back("data[]", std::to_string(count));
  Post("v1/test/sync-api-count", std::move(fields), scene_id, UserId, std::move(callback));
}

void Saveresult(int scene_id, int UserId, std::span<const int> result, std::span<const int> api,
                Callback callback) {
  TextPairs fields;
  for (size_t i = 0; i < result.size(); ++i)
    fields.emplace_back(fmt::format("data[{}][result]", i), std::to_string(result[i]));
  for (size_t i = 0; i < api.size(); ++i)
    fields.emplace_back(fmt::format("data[{}][api]", i), std::to_string(api[i]));
  Post("v1/test/save-result", std::move(fields), scene_id, UserId, std::move(callback));
}

}  // namespace EvaluationCountSet
}  // namespace sprout
