/*
 * Keeps the learner's progress in each course under the account in the store, and merges it with
 * catalogue rows when answering. Reads go through `ProgressOf`, which fills gaps with zeros, so a
 * course that was never begun needs no stored record. `SaveStage` changes such a filled record and
 * saves it whole, which is what the album view, the report and the share data later read.
 */
#include "Courses.h"

#include "Catalogue.h"
#include "Store.h"

namespace sprout::server {
namespace {

constexpr std::string_view List = "courses", Albums = "v1/album/all", Items = "v1/album-item/list";
constexpr std::string_view Stages[] = {"video", "question", "summary"};

// Stored fields replace the zeros, so callers can dereference any of these five fields without a
// check. If `item` holds no integer, the store isn't asked and the zeros remain.
Record ProgressOf(Call& call, const Value& item) {
  Record progress =
      Fields({{"video", 0}, {"question", 0}, {"summary", 0}, {"finish", 0}, {"practice_num", 0}});
  if (item.AsInt())
    for (const auto& [name, value] : call.store.Find(call.account, List, item)) progress[name] = value;
  return progress;
}

Record WithItem(Record progress, const Value& album, const Value& item) {
  progress["album_id"] = album;
  progress["item_id"] = item;
  return progress;
}

}  // namespace

// An unknown course gives zeros, not an error, and the album's number is returned as the client
// sent it.
Answer GetItemProgress(Call& call) {
  Record progress =
      WithItem(ProgressOf(call, call.Int("item_id")), call.Int("album_id"), call.Int("item_id"));
  progress["user_id"] = UserId(call.backEnd, call.account);
  return {.data = std::move(progress)};
}

// Returns the learner's progress in each course of an album, in the order of the album.
Answer GetAlbumProgress(Call& call) {
  Value::List rows;
  for (const Value& item : call.catalogue.Rows(call.backEnd, Items))
    if (item["album_id"] == Value(call.Int("album_id")))
      rows.push_back(WithItem(ProgressOf(call, item["item_id"]), item["album_id"], item["item_id"]));
  return {.data = std::move(rows)};
}

Answer SaveStage(Call& call) {
  const std::string stage = call.Text("type");
  const int64_t item = call.Int("item_id");
  if (item < 1 || std::find(std::begin(Stages), std::end(Stages), stage) == std::end(Stages))
    return Refuse(422, "参数错误");
  Record progress = ProgressOf(call, item);
  progress[stage] = 1;
  const bool all = std::all_of(std::begin(Stages), std::end(Stages),
                               [&](std::string_view name) { return progress[name] == Value(1); });
  if (all) progress["finish"] = 1;
  // Counts a round only when the summary arrives with the other stages done. Video, question,
  // summary gives 1, and another summary gives 2. If the question comes last, `finish` becomes 1
  // but the count stays 0.
  if (all && stage == "summary") progress["practice_num"] = *progress["practice_num"].AsInt() + 1;
  call.store.Save(call.account, List, item, progress);
  return {.data = "success"};
}

Answer ClearCourses(Call& call) {
  call.store.Clear(call.account, List);
  return {.data = "success"};
}

// Returns the parents' report on the knowledge courses. The learner gets a star for each completed stage of a
// course: the film, the questions and the summary.
Answer GetReport(Call& call) {
  int64_t courses = 0, points = 0;
  Value::List albums;
  const Value::List items = call.catalogue.Rows(call.backEnd, Items);
  for (const Value& album : call.catalogue.Rows(call.backEnd, Albums)) {
    Value::List children;
    for (const Value& item : items) {
      if (item["album_id"] != album["album_id"]) continue;
      const Record progress = ProgressOf(call, item["item_id"]);
      int star = 0;
      for (std::string_view stage : Stages) star += *progress.Find(stage) == Value(1);
      const int64_t* point = item["zhishi_point"].AsInt();
      // Only courses with all three stars add their points; a course with two stars adds nothing.
      // Points that aren't an integer count as 0.
      if (star == 3) {
        ++courses;
        points += point ? *point : 0;
      }
      Record child = *item.AsRecord();
      child["star"] = star;
      children.push_back(std::move(child));
    }
    // An album without courses still appears, with an empty list.
    Record row = *album.AsRecord();
    row["children"] = std::move(children);
    albums.push_back(std::move(row));
  }
  return {.data = Fields(
              {{"done_course", courses}, {"done_zhishi_point", points}, {"albums", std::move(albums)}})};
}

Answer GetShare(Call& call) {
  const Value item = call.Int("item_id");
  // The request's own path selects the catalogue rows, unlike the fixed paths above.
  for (const Value& row : call.catalogue.Rows(call.backEnd, call.endpoint.path)) {
    if (row["item_id"] != item) continue;
    Record share = *row.AsRecord();
    share["practice_num"] = *ProgressOf(call, item).Find("practice_num");
    return {.data = std::move(share)};
  }
  return Refuse(404, "没有可以分享的内容");
}

}  // namespace sprout::server
