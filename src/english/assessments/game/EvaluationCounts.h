#pragma once
// Requests to the English back end about assessments. They send the results, and fetch or send how often the
// child's spoken answers were scored today.
#include <functional>
#include <span>
#include <string>
#include <vector>

#include "net/ApiClient.h"

namespace sprout {

// How often the answers to one question were scored today. `umbern` is this count; the fields are named as in
// the file on the device.
struct EvaluationCountList {
  int scene_id = 0, sn = 0, umbern = 0;
  bool operator==(const EvaluationCountList&) const = default;
};

// Returns whether two counts belong to the same question.
struct duibinew {
  bool operator()(const EvaluationCountList& a, const EvaluationCountList& b) const {
    return a.scene_id == b.scene_id && a.sn == b.sn;
  }
};

// Merges the counts of the device with those of the server. Each question gets the larger of its two counts.
// The questions in `local` come first.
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
