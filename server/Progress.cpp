#include "Progress.h"

#include <cmath>
#include <ctime>
#include <set>

#include "Accounts.h"
#include "Catalogue.h"
#include "Limits.h"
#include "Settings.h"
#include "Store.h"
#include "engine/core/Json.h"

namespace sprout::server {
namespace {

constexpr int64_t Largest = INT32_MAX;  // the greatest number that clients can handle
constexpr size_t MostAttempts = 200;    // how many speaking exercises a level can have
constexpr std::string_view Awards = "awards", Resets = "resets";
// How many seconds the server remembers an award of coins, to recognise it if it is sent again. Clients don't
// repeat older ones.
constexpr int64_t MarkLasts = 2 * 365 * 86400;

// When a client sends a row for a learner's list, each column is merged with the stored row. Larger keeps the
// larger value, Latest the new one. WithStatus takes the new value only if the row's status has changed.
enum Keep { Larger, Latest, WithStatus };

struct Column {
  std::string_view sent, replied = sent;
  Keep keep = Larger;
};

struct ListForm {
  std::string_view name;
  std::vector<std::string_view> keys;
  std::vector<Column> columns;
  // Names of other lists that are cleared together with this list.
  std::vector<std::string_view> follows = {};
};

// The columns of the list of Chinese characters. The latest status replaces a higher one, because a character
// no longer counts as mastered after a failed test. `time` is when the status has changed, `played` when the
// character was last practised or tested.
const std::vector<Column> Words{{"status", "status", Latest},       {"lesson", "lesson", Latest},
                                {"write", "write", Latest},         {"practise", "practise", Latest},
                                {"recognize", "recognize", Latest}, {"train", "train", Latest},
                                {"time", "time", WithStatus},       {"time", "played"}};
const ListForm Forms[] = {
    {"levels", {"scene_id"}, {{"game"}, {"test"}, {"star"}}, {"words", "skipped words", "training"}},
    {"old levels", {"scene_id"}, {{"game"}, {"test"}, {"star"}}},
    {"words", {"word_id"}, Words},
    {"old words", {"word_id"}, Words},
    {"medals", {"medal_id"}, {{"status", "status", Latest}}},
    {"lessons",
     {"scene_id"},
     {{"game", "game_progress"},
      {"pin1", "pin1_progress"},
      {"pin2", "pin2_progress"},
      {"write1", "write1_progress"},
      {"write2", "write2_progress"},
      {"read1", "read1_progress"},
      {"read2", "read2_progress"},
      {"test1", "test1_progress"},
      {"test2", "test2_progress"},
      {"test1_date"},
      {"test2_date"},
      {"star", "star_progress"}}},
    {"training", {"scene_id"}, {{"star_status"}, {"word_data", "word_data", Latest}}},
    {"units", {"scene_id"}, {{"game"}, {"book"}, {"test"}, {"spell"}}},
    {"math levels", {"scene_id"}, {{"game"}, {"star"}, {"test"}}, {"math scenes"}},
    {"math scenes", {"scene_id", "name"}, {{"total_num", "total_num", Latest}, {"finish_num"}}},
};

const ListForm& FormOf(std::string_view name) {
  return *std::find_if(std::begin(Forms), std::end(Forms),
                       [&](const ListForm& form) { return form.name == name; });
}

// Returns the name under which a learner's list is stored. Sub-apps that are added later use the same names
// of lists, so the name of the sub-app is added for them.
std::string StoredName(const Call& call, std::string_view list) {
  return call.backEnd < FirstLater ? std::string(list)
                                   : fmt::format("{} at {}", list, FolderOf(call.backEnd));
}

// Converts the text of a form field to a number if it is one.
Value Typed(const std::string& text) {
  const auto number = ParseJson(text);
  return number && number->IsNumeric() ? *number : Value(text);
}

bool IsLarger(const Value& a, const Value& b) {
  if (a.AsText() && b.AsText()) return *a.AsText() > *b.AsText();
  return a.AsNumber().value_or(0) > b.AsNumber().value_or(0);
}

// Merges a row that the client has sent into the stored list. Returns false if the row has no valid key.
bool Merge(Call& call, const ListForm& form, const Record& sent) {
  Record row;
  for (std::string_view key : form.keys) {
    const Value* value = sent.Find(key);
    const bool isName = key == "name" && value && (value->AsText() || value->IsNumeric());
    if (!isName && (!value || IntOf(*value) < 1)) return false;
    row[key] = *value;
  }
  const Value item = form.keys.size() == 1 ? row.begin()->value : Value(WriteJson(row));
  const Record old = call.store.Find(call.account, StoredName(call, form.name), item);
  const Value *status = sent.Find("status"), *formerStatus = old.Find("status");
  const bool hasNewStatus = status && (!formerStatus || *status != *formerStatus);
  for (const Column& column : form.columns) {
    const Value* now = sent.Find(column.sent);
    const Value* before = old.Find(column.replied);
    if (column.keep == WithStatus) (hasNewStatus ? before : now) = nullptr;
    if (now && (!before || column.keep == Latest || IsLarger(*now, *before))) row[column.replied] = *now;
    else if (before) row[column.replied] = *before;
  }
  call.store.Save(call.account, StoredName(call, form.name), item, row);
  return true;
}

Record WithOwner(Call& call, int64_t account, const ListForm& form, const Record& row) {
  Record reply = Fields({{"user_id", UserId(call.backEnd, account)}});
  for (const auto& [name, value] : row) reply[name] = value;
  for (const Column& column : form.columns)
    if (!reply.Find(column.replied))
      reply[column.replied] = column.replied.ends_with("_date") ? Value("") : Value(0);
  return reply;
}

Value RowsOf(Call& call, int64_t account, const ListForm& form) {
  Value::List rows;
  for (const Store::Row& row : call.store.Rows(account, StoredName(call, form.name)))
    rows.push_back(WithOwner(call, account, form, row.value));
  return rows;
}

int64_t AsAward(int64_t number) { return std::clamp<int64_t>(number, 0, Largest); }

// Adds coins to the learner's account. `repeated` is the number of coins in awards that an earlier request
// has already added. The reply counts them as added, so that the client doesn't send them again.
Answer Coins(Call& call, int64_t number, int64_t repeated = 0) {
  const int64_t balance = AsAward(AsAward(IntOf(ProfileOf(call, call.account)["credit"])) + number);
  if (number) ChangeProfile(call, call.account, Fields({{"credit", balance}}));
  return {.data = Fields({{"num", AsAward(number + repeated)}, {"balance", balance}})};
}

// Returns true if an award of coins was received before. Awards are recognised by their field "mark"; without
// one, an award always counts as new.
bool IsRepeated(Call& call, const Value& award) {
  const std::string mark = PlainText(award["mark"]);
  if (mark.empty()) return false;
  if (call.store.Has(call.account, Awards, mark)) return true;
  // Earlier versions of the server have stored awards here.
  if (!call.store.Recall(fmt::format("award {} of {}", mark, call.account)).empty()) return true;
  call.store.Save(call.account, Awards, mark, {});
  return false;
}

// Returns fields that are added to replies with progress: the learner's id, and a text that changes whenever
// the progress is reset. When other devices see a new text, they delete their copy of the old progress.
Record WithReset(Call& call) {
  Record beside = Fields({{"user_id", UserId(call.backEnd, call.account)}});
  const Record reset = call.store.Find(call.account, Resets, int64_t{call.backEnd});
  if (const Value* mark = reset.Find("mark")) beside["reset"] = *mark;
  return beside;
}

// Returns the time at which the day of `time` began.
time_t Midnight(time_t time) {
  tm day{};
  localtime_r(&time, &day);
  day.tm_hour = day.tm_min = day.tm_sec = 0;
  // Lets the system find out whether summer time applies, since it can begin or end on this day.
  day.tm_isdst = -1;
  return mktime(&day);
}

}  // namespace

bool IsToday(time_t time) { return Midnight(time) == Midnight(::time(nullptr)); }

Answer GetRows(Call& call) {
  return {.data = RowsOf(call, call.account, FormOf(call.endpoint.argument)), .beside = WithReset(call)};
}

Answer SaveRow(Call& call) {
  const ListForm& form = FormOf(call.endpoint.argument);
  Record sent;
  for (const auto& [name, text] : call.values) sent[name] = Typed(text);
  if (!Merge(call, form, sent)) return Refuse(422, "参数错误");
  const Record saved = call.store.Find(call.account, StoredName(call, form.name), *sent.Find(form.keys[0]));
  return {.data = WithOwner(call, call.account, form, saved)};
}

Answer SaveRows(Call& call) {
  const auto rows = call.Rows();
  if (!rows) return Refuse(422, "参数错误");
  const ListForm& form = FormOf(call.endpoint.argument);
  for (const Value& row : *rows)
    if (row.AsRecord()) Merge(call, form, *row.AsRecord());  // rows without a valid key are ignored
  return {.data = 1};
}

Answer ClearRows(Call& call) {
  const ListForm& form = FormOf(call.endpoint.argument);
  call.store.Clear(call.account, StoredName(call, form.name));
  for (std::string_view list : form.follows) call.store.Clear(call.account, StoredName(call, list));
  call.store.Save(call.account, Resets, int64_t{call.backEnd}, Fields({{"mark", Store::NewToken()}}));
  return {.data = 1, .beside = WithReset(call)};
}

Answer ResetLessons(Call& call) {
  const int64_t left = IntOf(ProfileOf(call, call.account)["reset_count"]) - 1;
  if (left < 0) return Refuse(409, "重置次数已用完");
  ChangeProfile(call, call.account, Fields({{"reset_count", left}}));
  Answer cleared = ClearRows(call);
  cleared.data = left;
  return cleared;
}

Value ProgressRows(Call& call, int64_t account) { return RowsOf(call, account, FormOf("lessons")); }

Answer GetLearnedWords(Call& call) {
  constexpr int64_t Mastered = 2;
  int today = 0, total = 0;
  for (const Store::Row& row : call.store.Rows(call.account, "words")) {
    const Value* status = row.value.Find("status");
    if (!status || *status != Value(Mastered)) continue;
    ++total;
    // Counts the day on which the character was learned, not the day on which it was sent. The device may
    // have been offline for days.
    const Value* learned = row.value.Find("time");
    const int64_t time = learned ? IntOf(*learned) : 0;
    today += IsToday(time ? std::min(time, row.changed) : row.changed);
  }
  return {.data = Fields({{"learn_today", today}, {"learn_total", total}})};
}

Answer GetStatistics(Call& call) {
  // For each level, how many tasks are finished and how many there are.
  std::map<int64_t, std::pair<int64_t, int64_t>> levels;
  std::set<time_t> days;
  for (const Store::Row& row : call.store.Rows(call.account, StoredName(call, call.endpoint.argument))) {
    const auto number = [&](std::string_view name) {
      const Value* value = row.value.Find(name);
      return static_cast<int64_t>(std::clamp<double>(value ? value->AsNumber().value_or(0) : 0, 0, Largest));
    };
    auto& [finished, total] = levels[number("scene_id")];
    finished += number("finish_num");
    total += number("total_num");
    days.insert(Midnight(row.changed));
  }
  // Clients report only scenes that the child has reached. So the number of all tasks in a level comes from
  // the list of levels.
  for (const Value& level : call.catalogue.Rows(call.backEnd, "v1/scene/list")) {
    const auto found = levels.find(static_cast<int64_t>(level["scene_id"].AsNumber().value_or(0)));
    const auto tasks = static_cast<int64_t>(level["task_num"].AsNumber().value_or(0));
    if (found != levels.end()) found->second.second = std::max(found->second.second, tasks);
  }
  Value::List rows;
  for (const auto& [level, numbers] : levels) {
    const auto [finished, total] = numbers;
    // Leaves out levels that were opened but in which the child has finished no task.
    if (finished == 0) continue;
    const double percent = total ? 100 * static_cast<double>(finished) / static_cast<double>(total) : 0;
    rows.push_back(Fields({{"user_id", UserId(call.backEnd, call.account)},
                           {"scene_id", level},
                           {"finish_num", finished},
                           {"total_num", total},
                           {"finish_percent", std::round(percent) / 100}}));
  }
  return {.data = std::move(rows),
          .beside = Fields({{"register_time", call.store.Created(call.account)}, {"days", days.size()}})};
}

Answer GetAttempts(Call& call) {
  const int64_t today = Midnight(time(nullptr));
  Value::List rows;
  for (const Store::Row& row : call.store.Rows(call.account, StoredName(call, call.endpoint.argument))) {
    const Value attempts = row.value;
    if (attempts["day"] != Value(today)) continue;
    for (size_t i = 0; !attempts["counts"][i].IsNone(); ++i)
      rows.push_back(Fields({{"scene_id", row.item}, {"sn", i}, {"number", attempts["counts"][i]}}));
  }
  return {.data = std::move(rows)};
}

Answer SaveAttempts(Call& call) {
  const int64_t level = call.Int("scene_id"), today = Midnight(time(nullptr));
  if (call.values.count("data[]") > MostAttempts) return Refuse(422, "参数错误");
  const Value old = call.store.Find(call.account, StoredName(call, call.endpoint.argument), level);
  Value::List counts;
  for (const int64_t count : call.Ints("data[]")) {
    const int64_t before = old["day"] == Value(today) ? IntOf(old["counts"][counts.size()]) : 0;
    counts.push_back(std::max(count, before));
  }
  call.store.Save(call.account, StoredName(call, call.endpoint.argument), level,
                  Fields({{"day", today}, {"counts", std::move(counts)}}));
  return {.data = "success"};
}

Answer GetSkippedWords(Call& call) {
  Value::List rows;
  for (const Store::Row& row : call.store.Rows(call.account, "skipped words"))
    rows.push_back(Fields({{"user_id", UserId(call.backEnd, call.account)}, {"word_id", row.item}}));
  return {.data = std::move(rows)};
}

Answer SaveSkippedWords(Call& call) {
  call.store.Clear(call.account, "skipped words");
  const std::string ids = call.Text("word_id");
  size_t rows = 0;
  for (size_t at = 0; at < ids.size() && rows < MostRows;
       at = ids.find_first_not_of(", ", ids.find(',', at)), ++rows)
    if (const int id = atoi(&ids[at]); id > 0) call.store.Save(call.account, "skipped words", id, {});
  return {.data = 1};
}

Answer AddCoins(Call& call) {
  const auto awards = call.Rows();
  if (!awards || std::ranges::any_of(*awards, [](const Value& award) {
        return PlainText(award["mark"]).size() > LongestMark;
      }))
    return Refuse(422, "参数错误");
  call.store.Forget(call.account, Awards, time(nullptr) - MarkLasts);
  int64_t fresh = 0, repeated = 0;
  for (const Value& award : *awards)
    (IsRepeated(call, award) ? repeated : fresh) += AsAward(IntOf(award["num"]));
  return Coins(call, fresh, repeated);
}

Answer AddCoinNumber(Call& call) { return Coins(call, AsAward(call.Int("number"))); }

Answer AddReward(Call& call) {
  const std::string reward = call.Text("type") + " " + call.Text("sn");
  if (call.store.Has(call.account, "rewards", reward)) return Coins(call, 0);
  call.store.Save(call.account, "rewards", reward, {});
  return Coins(call, RewardCoins);
}

}  // namespace sprout::server
