/*
 * Builds the requests about assessment results and combines the server's counts with the device's.
 * Fetched rows go to the caller's callback, while sending is left to a TestResults made for each
 * call.
 */
#include "english/assessments/game/EvaluationCounts.h"

#include "net/TestResults.h"
#include "platform/AppConst.h"

namespace sprout {

using namespace JsonDataConverter;

// The server's reply calls the count `number`, but the device's file calls it `umbern`.
DESCRIBE(EvaluationCountList, Field(scene_id), Field(sn), ReplyField(umbern, number));

std::vector<EvaluationCountList> MergeCounts(std::vector<EvaluationCountList> local,
                                             const std::vector<EvaluationCountList>& server) {
  if (local.empty()) return server;
  // Raises the device's counts first, so that they already hold the larger value when the server's
  // rows are appended. The loop below keeps the first row of each question. Counts of 3 here and 5
  // on the server leave one row with 5, and a question known only to the server is added at the
  // end.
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

static TestResults ResultsOf(int sceneId, int userId) {
  return {EnglishNetworkService(), EnglishAppConst::ApiHost, sceneId, userId};
}

void GetEvaluationList(int UserId, ListCallback callback) {
  EnglishNetworkService().CallAPI(
      EnglishAppConst::ApiHost + fmt::format("v1/test/api-count?user_id={}", UserId),
      [callback = std::move(callback)](const ApiReply& reply) {
        auto rows = GetModelList<EvaluationCountList>(reply);
        // Also called on failure, with ok false and the error message.
        callback(bool(rows), rows.ErrMsg, reply.text, std::move(rows.Data));
      });
}

void SyncApiCount(int scene_id, int UserId, std::span<const int> receiptList, Callback callback) {
  ResultsOf(scene_id, UserId).SyncApiCount(receiptList, std::move(callback));
}

void Saveresult(int scene_id, int UserId, std::span<const int> result, std::span<const int> api,
                Callback callback) {
  ResultsOf(scene_id, UserId).Save(result, api, std::move(callback));
}

}  // namespace EvaluationCountSet
}  // namespace sprout
