#include "Assessments.h"

#include <set>

#include "Catalogue.h"
#include "Store.h"

namespace sprout::server {
namespace {

constexpr std::string_view List = "assessments";
// The name of the list with the questions of all assessments. Each row has the fields scene_id, sn (the
// question's number, from 0), test_type (listen or read), content_type (word or sentence), content and
// content_id.
constexpr std::string_view Questions = "v1/test/question";

// Returns the questions of all assessments that the learner has taken, each with the latest result; 0 means
// correct.
Value::List AnswersOf(Call& call) {
  std::map<int64_t, Record> results;
  for (Store::Row& row : call.store.Rows(call.account, List)) results[IntOf(row.item)] = std::move(row.value);
  Value::List answered;
  for (const Value& question : call.catalogue.Rows(call.backEnd, Questions)) {
    const int64_t *scene = question["scene_id"].AsInt(), *number = question["sn"].AsInt();
    const auto taken = scene && number ? results.find(*scene) : results.end();
    if (taken == results.end()) continue;
    const Value& right = taken->second["right"][static_cast<size_t>(*number)];
    if (right.IsNone()) continue;
    Record row = *question.AsRecord();
    row["result"] = right == Value(1) ? 0 : 1;
    answered.push_back(std::move(row));
  }
  return answered;
}

}  // namespace

Answer SaveResults(Call& call) {
  if (call.Int("scene_id") < 1) return Refuse(422, "参数错误");
  const Value earlier = call.store.Find(call.account, List, call.Int("scene_id"));
  // If the device couldn't score an answer, the client sends no result for it, and the earlier result is
  // kept.
  Value::List right;
  const auto nameOf = [&](const char* field) { return fmt::format("data[{}][{}]", right.size(), field); };
  while (call.Has(nameOf("result")) || call.Has(nameOf("api")))
    right.push_back(call.Has(nameOf("result")) ? Value(call.Int(nameOf("result")))
                                               : earlier["right"][right.size()]);
  call.store.Save(call.account, List, call.Int("scene_id"), Fields({{"right", std::move(right)}}));
  return {.data = "success"};
}

Answer GetAchievements(Call& call) {
  const Value::List answered = AnswersOf(call);
  const auto count = [&](const char* test, const char* content, int result) {
    return std::count_if(answered.begin(), answered.end(), [&](const Value& row) {
      return row["test_type"] == Value(test) && row["content_type"] == Value(content) &&
             row["result"] == Value(result);
    });
  };
  Record stats;
  for (const char* test : {"listen", "read"}) {
    Record kinds;
    for (const char* content : {"word", "sentence"}) {
      const auto good = count(test, content, 0), bad = count(test, content, 1);
      kinds[content] = Fields({{"total", good + bad}, {"good", good}, {"bad", bad}});
    }
    stats[test] = std::move(kinds);
  }
  // Counts the words and sentences that the learner knows. Each counts once, even if it was answered
  // correctly both by listening and by reading aloud, or in two assessments.
  for (const char* content : {"word", "sentence"}) {
    std::set<std::string> learned;
    for (const Value& row : answered)
      if (row["content_type"] == Value(content) && row["result"] == Value(0) && row["content"].AsText())
        learned.insert(*row["content"].AsText());
    stats[content] = std::ssize(learned);
  }
  return {.data = std::move(stats)};
}

Answer GetTestedItems(Call& call) {
  Value::List items = AnswersOf(call);
  std::erase_if(items, [&](const Value& row) {
    return row["test_type"] != Value(call.Text("test_type")) ||
           row["content_type"] != Value(call.Text("content_type"));
  });
  return {.data = std::move(items)};
}

}  // namespace sprout::server
