#pragma once
// How many spoken answers of each question were scored today, and the results of an assessment, as the back
// end keeps them.
#include <functional>
#include <span>
#include <string>
#include <vector>

#include "net/ApiClient.h"

namespace sprout {

// The fields are named as in the day's file; the server calls the count "number".
struct EvaluationCountList {
  int scene_id = 0, sn = 0, umbern = 0;
  bool operator==(const EvaluationCountList&) const = default;
};

// Whether two rows are about the same question.
struct duibinew {
  bool operator()(const EvaluationCountList& a, const EvaluationCountList& b) const {
    return a.scene_id == b.scene_id && a.sn == b.sn;
  }
};

// One row for each question, local ones first, with the larger of the two counts.
std::vector<EvaluationCountList> MergeCounts(std::vector<EvaluationCountList> local,
                                             const std::vector<EvaluationCountList>& server);

namespace EvaluationCountSet {
using ListCallback =
    std::function<void(bool ok, std::string msg, std::string json, std::vector<EvaluationCountList> rows)>;
using Callback = std::function<void(bool ok, std::string text)>;

void GetEvaluationList(int UserId, ListCallback callback);
void SyncApiCount(int scene_id, int UserId, std::span<const int> receiptList, Callback callback);
void Saveresult(int scene_id, int UserId, std::span<const int> result, std::span<const int> api,
                Callback callback);
}  // namespace EvaluationCountSet

}  // namespace sprout
