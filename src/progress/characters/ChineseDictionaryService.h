#pragma once
// The characters of the literacy course and each learner's progress with them, in step with the server. Reads
// come from memory; the database holds everything for the next start.
//
//   auto& dictionary = ChineseDictionaryService::getInstance();
//   if (auto row = dictionary.GetChineseUserInfo(level)) {
//     row->write = 1;
//     dictionary.UpdateStatus({*row});
//   }
#include <optional>
#include <unordered_map>

#include "platform/DBManager.h"
#include "platform/Singleton.h"
#include "platform/SubAppBehaviour.h"
#include "progress/characters/ChineseDictionaryInfo.h"

namespace sprout {

class ChineseDictionaryService : public Singleton<ChineseDictionaryService> {
 public:
  using Rows = std::vector<ChineseDictionaryUserInfo>;
  using Done = std::function<void(bool)>;

  static constexpr const char *TABLE_CHINESE = "new_chinese", *TABLE_CHINESE_USER = "new_chinese_user";

  ChineseDictionaryService();
  ~ChineseDictionaryService() { DBManager::Instance().CloseDB(); }
  void CreateChineseTable();

  // Characters; none when there is no such one. They are valid until the list is refilled.
  int CountDatas() const { return static_cast<int>(characters.size()); }
  const ChineseDictionaryInfo* GetChineseByWordId(int wordId) const;
  const ChineseDictionaryInfo* GetChineseByLevelId(int levelId) const;
  const ChineseDictionaryInfo* GetChineseByWord(const std::string& word) const;
  std::vector<ChineseDictionaryInfo> GetChineseListData(int start, int pageSize) const;

  // The present learner's progress
  const Rows& GetChineseUserInfoListByUerId();
  // The record of the level's character, which may have no row yet; nothing for levels without one.
  std::optional<ChineseDictionaryUserInfo> GetChineseUserInfo(int levelId);
  int CountChineseData(int status);
  int CountChineseUserData(int wordId);

  // Characters with the learner's progress, in the order of levels. Types 0 to 2 are those of that status
  // which the learner did not know before, 4 those that were known, others all.
  std::vector<ChineseDictionaryData> GetChineseDataListByType(int type);
  std::vector<ChineseDictionaryData> GetChineseDataListByStatus(int status);
  std::vector<ChineseDictionaryData> GetUserStadyDatas();  // mastered ones first, then those being learned
  std::optional<ChineseDictionaryData> SearchForChineseData(const std::string& txt);

  // Stores progress on the device and sends it; `callback` hears whether the server has it.
  void UpdateStatus(const Rows& rows, Done callback = {});
  void UpdateCloudStatus(const Rows& rows, Done callback = {});  // only sends it
  void DeleteChineseUserByUserId();
  void Forget(ResetBy device);  // the learner's progress, see CourseReset.h
  // In the place of the learner's rows of these characters.
  void BatchInsertChineseUserInfo(const Rows& rows);

  // Fetches the list of characters when the server has a newer one. `actionFail` hears why there is none at
  // all.
  void UpdateChineseDatas(std::function<void()> actionComplete = {},
                          std::function<void(std::string)> actionFail = {});
  // Merges the server's progress with the device's, and sends what it lacks. `then` runs if it has answered.
  void UpdateLocalStatus(std::function<void()> then = {});
  void UpdateChineseUserInfos();   // takes over the server's progress as it is
  void CheckChineseDataIsRight();  // characters of learned levels that have no progress are mastered

 private:
  bool Together(std::string_view what, const std::function<bool()>& steps);

  void ReadCharacters();
  void TakeCharacters(std::vector<ChineseDictionaryInfo> list);
  bool Replace(std::vector<ChineseDictionaryInfo> list);
  const ChineseDictionaryUserInfo* FindRow(int wordId);
  ChineseDictionaryData Join(const ChineseDictionaryInfo& character);
  template <class Choice>
  std::vector<ChineseDictionaryData> Choose(Choice choice);

  void Keep(const ChineseDictionaryUserInfo& row);                      // in memory
  bool Store(const Rows& changed, std::string_view what, bool isNews);  // news: the server lacks it
  void MarkSent(const Rows& sent, int owner);
  void InsertOrUpdataOneUserInfo(const ChineseDictionaryUserInfo& row);
  void Merge(Rows server, bool isMigrated = false);  // migrated rows are sent as well
  void MigrateOldProgress();

  std::vector<ChineseDictionaryInfo> characters;  // in the server's order
  std::unordered_map<int, size_t> byId, byLevel;
  std::unordered_map<std::string, size_t> byWord;

  int learner = -1;  // to whom the rows belong
  Rows rows;
  std::unordered_map<int, size_t> rowOf;  // by character
};

}  // namespace sprout
