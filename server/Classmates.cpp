#include "Classmates.h"

#include "Accounts.h"
#include "Catalogue.h"
#include "Store.h"
#include "engine/core/Json.h"

namespace sprout::server {
namespace {

constexpr std::string_view Lessons = "lessons", Trainings = "trainings", Followed = "followed",
                           ReadOnes = "read messages";
constexpr int LessonCount = 20, TrainingCount = 22;
constexpr int64_t MostRanked = 100;

bool IsDone(const Record& lesson) {
  const Value* game = lesson.Find("game_progress");
  return game && game->AsNumber() == 100;
}

Record WithReadMark(Call& call, const Value& message) {
  Record marked = *message.AsRecord();
  marked["read"] = call.store.Has(call.account, ReadOnes, message["message_id"]);
  return marked;
}

}  // namespace

Answer SaveTrainings(Call& call) {
  const auto records = call.Rows();
  if (!records) return Refuse(422, "参数错误");
  // Stores the results of trainings. The text of a result is also the key under which it is stored, so a
  // result that is sent twice counts only once.
  for (const Value& record : *records)
    if (record.AsRecord()) call.store.Save(call.account, Trainings, WriteJson(record), *record.AsRecord());
  return {.data = "success"};
}

Answer GetTrainings(Call& call) {
  std::map<std::string, Value::List> ofLevel;
  for (const Store::Row& row : call.store.Rows(call.account, Trainings))
    if (const std::string* level =
            row.value.Find("scene_id") ? row.value.Find("scene_id")->AsText() : nullptr)
      ofLevel[*level].push_back(row.value);
  // Clients find a level by its position in the reply. So the reply contains all levels in order, even those
  // without records.
  Value::List levels;
  for (int id = 1; id <= TrainingCount; ++id) {
    Value::List& records = ofLevel[std::to_string(id)];
    // Clients show the results in the order of the reply.
    std::ranges::stable_sort(records, {}, [](const Value& record) { return IntOf(record["create_time"]); });
    levels.push_back(Fields({{"scene_id", std::to_string(id)},
                             {"name", ""},
                             {"user_id", std::to_string(UserId(call.backEnd, call.account))},
                             {"finish_num", records.size()},
                             {"records", std::move(records)}}));
  }
  return {.data = std::move(levels)};
}

// Returns the trophies that a learner has won in the pinyin sub-app: one for each lesson whose game was
// completed.
Answer GetCups(Call& call) {
  Value::List cups;
  for (const Store::Row& row : call.store.Rows(call.account, Lessons))
    if (IsDone(row.value)) cups.push_back(Fields({{"medal_id", row.item}, {"created_at", row.changed}}));
  return {.data = std::move(cups)};
}

Answer GetRanking(Call& call) {
  const std::string kind(call.path.substr(call.path.rfind('/') + 1));
  const Record self = ProfileOf(call, call.account);
  const int64_t asked = call.Int("pageSize"), most = asked > 0 ? std::min(asked, MostRanked) : MostRanked;
  Value::List rows;
  for (const auto& [account, done, last] : call.store.Ranking(Lessons, "game_progress", 100)) {
    if (std::ssize(rows) >= most) break;
    const bool followed = call.store.Has(call.account, Followed, account);
    if (kind == "follow" && !followed && account != call.account) continue;
    const Record profile = ProfileOf(call, account);
    const auto same = [&](std::string_view field) { return *profile.Find(field) == *self.Find(field); };
    if ((kind == "nearby" && !same("city")) || (kind == "school" && !same("nursery_name"))) continue;
    std::string nickname = *profile.Find("nickname")->AsText();
    // Clients send the search keyword in capital letters.
    std::transform(nickname.begin(), nickname.end(), nickname.begin(), toupper);
    if (nickname.find(call.Text("keyword")) == std::string::npos) continue;
    Record row = Fields({{"user_id", std::to_string(UserId(call.backEnd, account))},
                         {"last_scene_id", last},
                         {"medal_count", done},
                         {"progress", fmt::format("{}%", done * 100 / LessonCount)},
                         {"is_follow", followed}});
    for (const char* field : {"nickname", "avatar", "avatar_type", "nursery_name", "province", "city"})
      row[field] = *profile.Find(field);
    rows.push_back(std::move(row));
  }
  return {.data = std::move(rows)};
}

Answer Follow(Call& call) {
  const int64_t other = AccountOf(call.backEnd, call.Int("follow_user_id"));
  if (!call.store.Created(other)) return Refuse(404, "没有这位同学");
  call.store.Save(call.account, Followed, other, {});
  return {.data = "success"};
}

Answer Unfollow(Call& call) {
  call.store.Remove(call.account, Followed, AccountOf(call.backEnd, call.Int("follow_user_id")));
  return {.data = "success"};
}

Answer GetMessages(Call& call) {
  Value::List messages;
  for (const Value& message : call.catalogue.Rows(call.backEnd, "v1/message"))
    if (!call.Has("category") || message["category"] == Value(call.Text("category")))
      messages.push_back(WithReadMark(call, message));
  return {.data = std::move(messages)};
}

Answer GetUnreadMessages(Call& call) {
  Value::List messages;
  for (const Value& message : call.catalogue.Rows(call.backEnd, "v1/message"))
    if (!call.store.Has(call.account, ReadOnes, message["message_id"]))
      messages.push_back(WithReadMark(call, message));
  return {.data = std::move(messages)};
}

Answer ReadMessage(Call& call) {
  const Value id = call.Int("message_id");
  for (const Value& message : call.catalogue.Rows(call.backEnd, "v1/message")) {
    if (message["message_id"] != id) continue;
    call.store.Save(call.account, ReadOnes, id, {});
    return {.data = WithReadMark(call, message)};
  }
  return Refuse(404, "消息不存在");
}

}  // namespace sprout::server
