// The functions of ChineseDictionaryService that exchange characters and progress with the server.
#include <unordered_set>

#include "accounts/Membership.h"
#include "platform/DataConverter.h"
#include "progress/characters/ChineseDictionaryDal.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/stores/StudyProgressService.h"
#include "ui/Say.h"

namespace sprout {
namespace {

using Row = ChineseDictionaryUserInfo;
// The fields of a character's progress that are uploaded, in the order in which they are sent.
constexpr std::pair<std::string_view, int Row::*> Columns[] = {
    {"word_id", &Row::wordId}, {"status", &Row::status},     {"lesson", &Row::lesson},
    {"write", &Row::write},    {"practise", &Row::practise}, {"recognize", &Row::recognize}};

// Returns the ids of the characters whose progress was not uploaded yet, and for each one the time when it
// changed.
std::unordered_map<int, int64_t> UnsentCharacters() {
  std::unordered_map<int, int64_t> times;
  for (const Record& row :
       DBManager::Instance()
           .SelectData("new_chinese_unsent", {"word_id", "time"}, {"user_id", Membership.UserId()})
           .value_or(DBManager::Rows()))
    times[DataConverter::ToInt(*row.Find("word_id"))] = DataConverter::ToInt64(*row.Find("time"));
  return times;
}

// Writes progress as JSON for an upload. It includes the time of each change, because the server counts how
// many characters the child has learned today.
std::string UploadText(const std::vector<Row>& rows) {
  const std::unordered_map<int, int64_t> times = UnsentCharacters();
  Value::List list;
  for (const Row& row : rows) {
    Record sent;
    for (auto& [name, value] : Columns) sent[name] = row.*value;
    if (auto time = times.find(row.wordId); time != times.end()) sent["time"] = time->second;
    list.push_back(std::move(sent));
  }
  return WriteJson(list);
}

// Returns whether the child has missed the character in a test and has not practised it since. Only tests
// store a character that is being learned but has no completed part.
bool IsMissed(const Row& row) {
  return row.status == LearningCharacter && row.lesson + row.write + row.practise + row.recognize == 0;
}

}  // namespace

void ChineseDictionaryService::UpdateChineseDatas(std::function<void()> actionComplete,
                                                  std::function<void(std::string)> actionFail) {
  auto complete = [actionComplete = std::move(actionComplete)] {
    if (actionComplete) actionComplete();
  };
  auto& times = CacheTimeService::getInstance();
  if (!times.MustFetch(&CacheTimeInfo::NewChineseTime, characters.empty())) return complete();
  ChineseDictionaryDal::GetChineseDictionaryList(
      [complete, actionFail = std::move(actionFail),
       time = times.CacheTime().NewChineseTime](ApiModelListInfo<ChineseDictionaryInfo> list) {
        ChineseDictionaryService& dictionary = getInstance();
        if (!list && dictionary.characters.empty()) {
          const std::string why =
              list.ErrMsg.empty() ? "获取汉字数据失败" : "获取汉字数据失败，错误：" + list.ErrMsg;
          if (actionFail) actionFail(why);
          else ShowMsg(why);
          return;
        }
        // Replaces the old list of characters only if the new one could be stored completely.
        if (list && !list.Data.empty() && dictionary.Replace(std::move(list.Data)))
          CacheTimeService::getInstance().SetFetched(&CacheTimeInfo::NewChineseTime, time);
        complete();
      });
}

bool ChineseDictionaryService::Replace(std::vector<ChineseDictionaryInfo> list) {
  std::unordered_set<int> ids;
  std::erase_if(list,
                [&](const ChineseDictionaryInfo& character) { return !ids.insert(character.wordId).second; });
  TakeCharacters(std::move(list));
  return Together("插入chinese data", [&] {
    DBManager& database = DBManager::Instance();
    return database.ExecuteQuery(fmt::format("DELETE FROM {}", TABLE_CHINESE)) &&
           std::ranges::all_of(characters, [&](const ChineseDictionaryInfo& c) {
             return bool(
                 database.InsertValues(TABLE_CHINESE, {c.wordId, c.word, c.levelId, c.status, c.x, c.y}));
           });
  });
}

void ChineseDictionaryService::InsertOrUpdataOneUserInfo(const Row& row) {
  Store({row}, "updata/insert one chinese user data", true);
}

void ChineseDictionaryService::UpdateStatus(const Rows& changed, Done callback) {
  for (const Row& row : changed) InsertOrUpdataOneUserInfo(row);
  UpdateCloudStatus(changed, std::move(callback));
}

void ChineseDictionaryService::UpdateCloudStatus(const Rows& sent, Done callback) {
  if (sent.empty()) return;
  std::string text = UploadText(sent);
  LogInfo("UpdateCloud JsonDal = {}", text);
  ChineseDictionaryDal::UpdateChineseDictionaryUser(
      std::move(text),
      [sent, owner = Membership.UserId(), callback = std::move(callback)](ApiBoolValueInfo saved) {
        if (saved.Data) getInstance().MarkSent(sent, owner);
        if (callback) callback(saved.Data);
      });
}

// Marks progress as uploaded, unless it has changed while the upload was running.
void ChineseDictionaryService::MarkSent(const Rows& sent, int owner) {
  if (owner != Membership.UserId()) return;
  for (const Row& row : sent) {
    const Row* now = FindRow(row.wordId);
    if (now &&
        std::ranges::all_of(Columns, [&](auto& column) { return row.*column.second == now->*column.second; }))
      DBManager::Instance().DeleteValues("new_chinese_unsent", {"user_id", owner, "word_id", row.wordId});
  }
}

void ChineseDictionaryService::UpdateLocalStatus(std::function<void()> then) {
  ChineseDictionaryDal::GetChineseDictionaryUserList(
      [owner = Membership.UserId(), then = std::move(then)](ApiModelListInfo<Row> list) {
        if (!list || owner != Membership.UserId()) return;
        if (list.Data.empty()) getInstance().MigrateOldProgress();
        else getInstance().Merge(std::move(list.Data));
        if (then) then();
      });
}

// Takes over the server's progress. If the progress with a character was changed on the device and not
// uploaded yet, the higher value of each field is kept, unless the later of the two is a missed test.
void ChineseDictionaryService::Merge(Rows server, bool isMigrated) {
  const std::unordered_map<int, int64_t> unsent = UnsentCharacters();
  std::unordered_set<int> known;
  Rows missing;
  for (Row& row : server) {
    known.insert(row.wordId);
    const auto change = unsent.find(row.wordId);
    const Row* local = change == unsent.end() ? nullptr : FindRow(row.wordId);
    if (local) {
      const Row& later = change->second >= std::max(row.time, row.played) ? *local : row;
      if (IsMissed(later)) row = later;
      else
        for (auto& [name, value] : Columns) row.*value = std::max(row.*value, local->*value);
    }
    if (local || isMigrated) missing.push_back(row);
  }
  for (const Row& row : GetChineseUserInfoListByUerId())
    if (!known.contains(row.wordId)) missing.push_back(row);
  BatchInsertChineseUserInfo(server);
  UpdateCloudStatus(missing);
}

void ChineseDictionaryService::UpdateChineseUserInfos() {
  ChineseDictionaryDal::GetChineseDictionaryUserList(
      [owner = Membership.UserId()](ApiModelListInfo<Row> list) {
        if (!list) return LogInfo("chinese msg:{}", list.ErrMsg);
        if (owner != Membership.UserId()) return;
        getInstance().DeleteChineseUserByUserId();
        getInstance().BatchInsertChineseUserInfo(list.Data);
      });
}

void ChineseDictionaryService::CheckChineseDataIsRight() {
  const std::vector<int> levels = StudyProgressService::getInstance().StudyingLevelList();
  if (CountChineseData(LearningCharacter) + CountChineseData(MasteredCharacter) >= std::ssize(levels)) return;
  Rows missing;
  for (int level : levels)
    if (const int word = StudyProgressService::TaughtCharacter(level); word && !CountChineseUserData(word)) {
      LogInfo("insert :{}", word);
      missing.push_back(Row::Mastered(word));
    }
  if (!missing.empty()) UpdateStatus(missing);
}

// Fetches progress from earlier versions of the application and converts it. They numbered the characters
// differently, so each one is looked up by its text.
void ChineseDictionaryService::MigrateOldProgress() {
  ChineseDal_Old::GetChineseUserList([owner =
                                          Membership.UserId()](ApiModelListInfo<ChineseUserInfo_Old> old) {
    // Progress in the older format is fetched only as long as the server has none in the new format. So
    // nothing is uploaded if this request has failed; otherwise the older progress would be lost.
    if (!old || owner != Membership.UserId()) return;
    // Without older progress, only what was learned offline is uploaded.
    if (old.Data.empty()) return getInstance().Merge({});
    ChineseDal_Old::GetChineseList([owner,
                                    old = std::move(old.Data)](ApiModelListInfo<ChineseInfo_Old> list) {
      if (!list || owner != Membership.UserId()) return;
      std::unordered_map<int, std::string> words;
      for (ChineseInfo_Old& character : list.Data)
        words.try_emplace(character.wordId, std::move(character.word));
      Rows rows;
      for (const ChineseUserInfo_Old& row : old)
        if (const ChineseDictionaryInfo* now = getInstance().GetChineseByWord(words[row.wordId]))
          rows.push_back({now->wordId, LearningCharacter, owner, row.lesson, row.write, row.practise, 0, 0});
      if (!rows.empty()) LogInfo("Update Old Progress newProgressList.count={}", rows.size());
      if (getInstance().CountDatas() > 0) getInstance().Merge(std::move(rows), true);
    });
  });
}

}  // namespace sprout
