/*
 * Keeps the characters and one learner's progress in vectors, with maps from ids, levels and words
 * to positions in them. The constructor creates the tables and loads the characters; progress is
 * loaded on the first access and again whenever the logged-in learner differs from `learner`.
 * Queries join the two in memory. Changes go through Store, which updates the memory first and
 * then the database in one transaction. Setting `learner` to -1 discards the progress in memory,
 * which is necessary after rows are deleted directly in the database.
 */
#include "progress/characters/ChineseDictionaryService.h"

#include "accounts/Membership.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "progress/characters/ChineseSkipService.h"

namespace sprout {
namespace {

// The index on new_chinese_user is not unique, so the table itself would accept two rows for one
// learner and character; Store prevents this by deleting before it inserts. The primary key of
// new_chinese_unsent allows one entry per learner and character.
constexpr std::string_view Statements[] = {
    "CREATE TABLE IF NOT EXISTS new_chinese (word_id INT PRIMARY KEY, word TEXT, level_id INTEGER, "
    "status INTEGER, x TEXT, y TEXT)",
    "CREATE TABLE IF NOT EXISTS new_chinese_user (id INTEGER PRIMARY KEY AUTOINCREMENT, word_id INTEGER, "
    "status INTEGER, user_id INTEGER, recognize INTEGER, lesson INTEGER, write INTEGER, practise INTEGER)",
    "CREATE INDEX IF NOT EXISTS chinese_user_word ON new_chinese_user (user_id, word_id)",
    // Lists the progress that was not uploaded yet. The column `time`, added later, says when it changed.
    "CREATE TABLE IF NOT EXISTS new_chinese_unsent (user_id INTEGER, word_id INTEGER, "
    "PRIMARY KEY (user_id, word_id))"};

DBManager& Tables() { return DBManager::Instance(); }

// A missing column reads as 0, and in TextOf as an empty text.
int Int(const Record& row, std::string_view column) {
  const Value* value = row.Find(column);
  return value ? DataConverter::ToInt(*value) : 0;
}
std::string TextOf(const Record& row, std::string_view column) {
  const Value* value = row.Find(column);
  return value ? DataConverter::ToString(*value) : std::string();
}

}  // namespace

ChineseDictionaryUserInfo ChineseDictionaryUserInfo::Mastered(int wordId) {
  // The values follow the order of the struct's fields: the four ones are `lesson`, `write`,
  // `practise` and `recognize`, and the last 0 is `train`.
  return {wordId, MasteredCharacter, Membership.UserId(), 1, 1, 1, 1, 0};
}

std::string ChineseDictionaryData::getChineseIcon(bool isMaster) const {
  // Being skipped takes precedence over the status. After that, `isMaster` matters only for a
  // character being learned: true gives "un_master", false gives "study" as for a mastered one.
  if (ChineseSkipService::getInstance().Has(wordId)) return "Sprites/ChineseNew/skip";
  if (status == MasteredCharacter || (status == LearningCharacter && !isMaster))
    return "Sprites/ChineseNew/study";
  return status == LearningCharacter ? "Sprites/ChineseNew/un_master" : "Sprites/ChineseNew/un_study";
}

std::string ChineseDictionaryData::getFirstSkipIcon(const std::vector<std::string>& skip) const {
  // `skip` holds the ids as decimal text, so the id is converted before the comparison.
  const bool isKnown = std::ranges::find(skip, std::to_string(wordId)) != skip.end();
  return isKnown ? "Sprites/MainFirstSkip/word_bg_select" : "Sprites/MainFirstSkip/word_bg";
}

ChineseDictionaryService::ChineseDictionaryService() {
  // The tables must exist before the characters are read from them.
  CreateChineseTable();
  ReadCharacters();
}

void ChineseDictionaryService::CreateChineseTable() {
  for (std::string_view statement : Statements) Tables().ExecuteQuery(statement);
  // SQLite can't add a column on condition that it is absent, so the table's columns are queried
  // first. If that query fails, the table stays as it is.
  const auto time =
      Tables().ExecuteQuery("SELECT name FROM pragma_table_info('new_chinese_unsent') WHERE name = 'time'");
  if (time && time->empty()) Tables().ExecuteQuery("ALTER TABLE new_chinese_unsent ADD COLUMN time INTEGER");
}

// Runs `steps` as one database transaction: if one step fails, none of them takes effect.
bool ChineseDictionaryService::Together(std::string_view what, const std::function<bool()>& steps) {
  auto* connection = Tables().GetConnection();
  if (!connection) return false;
  auto done = connection->Together([&]() -> Result<void> {
    if (!steps()) return Error{};
    return {};
  });
  if (done) LogInfo("{} 成功", what);
  else LogInfo("{} 失败{}", what, done.error().detail);
  return bool(done);
}

void ChineseDictionaryService::ReadCharacters() {
  std::vector<ChineseDictionaryInfo> list;
  // `word_id` is declared INT, not INTEGER, so SQLite keeps a separate rowid. Sorting by it
  // returns the characters in the order in which they were inserted.
  for (const Record& row :
       Tables().ExecuteQuery("SELECT * FROM new_chinese ORDER BY rowid").value_or(DBManager::Rows()))
    list.push_back({Int(row, "word_id"), TextOf(row, "word"), Int(row, "level_id"), Int(row, "status"),
                    TextOf(row, "x"), TextOf(row, "y"), 0});
  TakeCharacters(std::move(list));
}

// The maps hold positions in `characters`, so they must be rebuilt together with it. If two
// characters share a level or a word, the later one is found.
void ChineseDictionaryService::TakeCharacters(std::vector<ChineseDictionaryInfo> list) {
  characters = std::move(list);
  byId.clear();
  byLevel.clear();
  byWord.clear();
  for (size_t i = 0; i < characters.size(); ++i) {
    byId[characters[i].wordId] = i;
    byLevel[characters[i].levelId] = i;
    byWord[characters[i].word] = i;
  }
}

namespace {
template <class Map, class Key>
const ChineseDictionaryInfo* Find(const std::vector<ChineseDictionaryInfo>& list, const Map& map,
                                  const Key& key) {
  auto found = map.find(key);
  return found == map.end() ? nullptr : &list[found->second];
}
}  // namespace
const ChineseDictionaryInfo* ChineseDictionaryService::GetChineseByWordId(int wordId) const {
  return Find(characters, byId, wordId);
}
const ChineseDictionaryInfo* ChineseDictionaryService::GetChineseByLevelId(int levelId) const {
  return Find(characters, byLevel, levelId);
}
const ChineseDictionaryInfo* ChineseDictionaryService::GetChineseByWord(const std::string& word) const {
  return Find(characters, byWord, word);
}

std::vector<ChineseDictionaryInfo> ChineseDictionaryService::GetChineseListData(int start,
                                                                                int pageSize) const {
  // Both values are limited to the list: with 10 characters, start 8 and page size 5 give `from` 8
  // and `count` 2. A start beyond the end gives an empty page.
  const int from = std::clamp(start, 0, CountDatas());
  const int count = std::clamp(pageSize, 0, CountDatas() - from);
  return {characters.begin() + from, characters.begin() + from + count};
}

// Returns the progress with all characters, for the learner who is logged in.
const ChineseDictionaryService::Rows& ChineseDictionaryService::GetChineseUserInfoListByUerId() {
  // The returned reference is to the member itself, so its content changes when progress is stored
  // or another learner logs in.
  if (learner == Membership.UserId()) return rows;
  learner = Membership.UserId();
  rows.clear();
  rowOf.clear();
  // The rows come in the order of their ids, so if a character had several, Keep would retain the
  // newest.
  for (const Record& row :
       Tables()
           .ExecuteQuery("SELECT * FROM new_chinese_user WHERE user_id = ? ORDER BY id", {learner})
           .value_or(DBManager::Rows()))
    Keep({Int(row, "word_id"), Int(row, "status"), learner, Int(row, "lesson"), Int(row, "write"),
          Int(row, "practise"), Int(row, "recognize"), 0});
  return rows;
}

void ChineseDictionaryService::Keep(const ChineseDictionaryUserInfo& row) {
  // For a new character, `rows.size()` is the position that push_back fills next. For a known one,
  // try_emplace leaves the map alone and the row is overwritten in place.
  auto [place, isNew] = rowOf.try_emplace(row.wordId, rows.size());
  if (isNew) rows.push_back(row);
  else rows[place->second] = row;
}

const ChineseDictionaryUserInfo* ChineseDictionaryService::FindRow(int wordId) {
  // This call must precede the search, because it may refill `rowOf` for another learner. The
  // returned pointer is valid only until progress is next stored or reloaded.
  const Rows& present = GetChineseUserInfoListByUerId();
  auto found = rowOf.find(wordId);
  return found == rowOf.end() ? nullptr : &present[found->second];
}

std::optional<ChineseDictionaryUserInfo> ChineseDictionaryService::GetChineseUserInfo(int levelId) {
  const ChineseDictionaryInfo* character = GetChineseByLevelId(levelId);
  // A character with the id 0 counts as none.
  if (!character || character->wordId == 0) return {};
  if (const ChineseDictionaryUserInfo* row = FindRow(character->wordId)) return *row;
  // FindRow has just brought `learner` up to date.
  return ChineseDictionaryUserInfo{.wordId = character->wordId, .userId = learner};
}

int ChineseDictionaryService::CountChineseData(int status) {
  // Counts stored rows only, so characters that the learner never began are missing from the count
  // for NewCharacter.
  return static_cast<int>(
      std::ranges::count(GetChineseUserInfoListByUerId(), status, &ChineseDictionaryUserInfo::status));
}
int ChineseDictionaryService::CountChineseUserData(int wordId) { return FindRow(wordId) ? 1 : 0; }

// The status comes from the learner's row, not from the character's own `status`; without a row,
// it and the parts stay 0. `train` is not filled in.
ChineseDictionaryData ChineseDictionaryService::Join(const ChineseDictionaryInfo& character) {
  ChineseDictionaryData data{
      .wordId = character.wordId, .word = character.word, .levelId = character.levelId};
  data.x = static_cast<float>(ParseNumber(character.x));
  data.y = static_cast<float>(ParseNumber(character.y));
  if (const ChineseDictionaryUserInfo* row = FindRow(character.wordId)) {
    data.status = row->status;
    data.lesson = row->lesson;
    data.write = row->write;
    data.practise = row->practise;
    data.recognize = row->recognize;
  }
  return data;
}

template <class Choice>
std::vector<ChineseDictionaryData> ChineseDictionaryService::Choose(Choice choice) {
  std::vector<ChineseDictionaryData> chosen;
  for (const ChineseDictionaryInfo& character : characters)
    if (ChineseDictionaryData data = Join(character); choice(data)) chosen.push_back(std::move(data));
  // The sort is stable, so characters of the same level keep the order of the server's list.
  std::ranges::stable_sort(chosen, {}, &ChineseDictionaryData::levelId);
  return chosen;
}

std::vector<ChineseDictionaryData> ChineseDictionaryService::GetChineseDataListByType(int type) {
  constexpr int Known = 4;
  ChineseSkipService& skip = ChineseSkipService::getInstance();
  return Choose([&](const ChineseDictionaryData& data) {
    // This must be tested first, since 4 is also greater than MasteredCharacter and would
    // otherwise select all characters.
    if (type == Known) return skip.Has(data.wordId);
    return type < NewCharacter || type > MasteredCharacter || (data.status == type && !skip.Has(data.wordId));
  });
}

std::vector<ChineseDictionaryData> ChineseDictionaryService::GetChineseDataListByStatus(int status) {
  return Choose([&](const ChineseDictionaryData& data) {
    // Unlike GetChineseDataListByType, this requires a stored row and doesn't leave out skipped
    // characters.
    const ChineseDictionaryUserInfo* row = FindRow(data.wordId);
    return row && row->status == status;
  });
}

std::vector<ChineseDictionaryData> ChineseDictionaryService::GetUserStadyDatas() {
  // The two parts are sorted separately: mastered levels 3 and 7 and a begun level 2 give 3, 7, 2.
  std::vector<ChineseDictionaryData> studied = GetChineseDataListByStatus(MasteredCharacter);
  std::ranges::move(GetChineseDataListByStatus(LearningCharacter), std::back_inserter(studied));
  return studied;
}

std::optional<ChineseDictionaryData> ChineseDictionaryService::SearchForChineseData(const std::string& txt) {
  const ChineseDictionaryInfo* character = GetChineseByWord(txt);
  return character ? std::optional(Join(*character)) : std::nullopt;
}

// Stores progress in memory first, then in the database. If the disk is full, the child still sees the
// progress, and it is lost only at the next start.
bool ChineseDictionaryService::Store(const Rows& changed, std::string_view what, bool mustUpload) {
  // Loads the current learner's rows first; otherwise the changes would be mixed with those of the
  // previous learner, and `learner` would be wrong below.
  GetChineseUserInfoListByUerId();
  for (ChineseDictionaryUserInfo row : changed) {
    // The progress is stored for the current learner, whatever `userId` the caller has set.
    row.userId = learner;
    Keep(row);
  }
  return Together(what, [&] {
    // all_of stops at the first failure, and its false result makes Together undo the rows already
    // written.
    return std::ranges::all_of(changed, [&](const ChineseDictionaryUserInfo& row) {
      const auto deleted =
          Tables().DeleteValues(TABLE_CHINESE_USER, {"word_id", row.wordId, "user_id", learner});
      // Doesn't log why the progress could not be stored, since the database has already done so.
      if (!deleted) LogInfo("delete user data 失败");
      // The values must follow the table's column order, in which `recognize` comes before
      // `lesson`. The null lets SQLite assign the id. The time is the server's, because Merge
      // compares it with times sent by the server.
      return deleted &&
             Tables().InsertValues(TABLE_CHINESE_USER,
                                   {nullptr, row.wordId, row.status, learner, row.recognize, row.lesson,
                                    row.write, row.practise}) &&
             (!mustUpload ||
              Tables().ExecuteQuery(
                  "INSERT OR REPLACE INTO new_chinese_unsent (user_id, word_id, time) VALUES (?, ?, ?)",
                  {learner, row.wordId, ApplicationUtil::ServerTime()}));
    });
  });
}

void ChineseDictionaryService::BatchInsertChineseUserInfo(const Rows& replacing) {
  // Characters not in `replacing` keep their progress, and existing entries in the list of unsent
  // progress remain.
  Store(replacing, "插入chinese user data", false);
}

void ChineseDictionaryService::DeleteChineseUserByUserId() {
  // Forces the next access to read from the database again, so the deleted progress isn't shown
  // from memory.
  learner = -1;
  // The unsent entries must go too, or they would mark progress stored later for these characters
  // as not uploaded.
  for (const char* table : {TABLE_CHINESE_USER, "new_chinese_unsent"})
    Tables().DeleteValues(table, {"user_id", Membership.UserId()});
}

void ChineseDictionaryService::Forget(ResetBy device) {
  if (device == ResetBy::ThisDevice) return DeleteChineseUserByUserId();
  learner = -1;
  // If 5, 6 and 7 are stored and only 6 is unsent, 5 and 7 are deleted. The entry for 6 remains,
  // so Merge still treats it as a local change.
  Tables().ExecuteQuery(
      "DELETE FROM new_chinese_user WHERE user_id = ? AND word_id NOT IN "
      "(SELECT word_id FROM new_chinese_unsent WHERE user_id = ?)",
      {Membership.UserId(), Membership.UserId()});
}

}  // namespace sprout
