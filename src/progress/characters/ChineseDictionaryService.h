#pragma once
// The characters of the literacy course and each learner's progress with them, synchronised with the server.
// Reads are answered from memory; a database keeps everything for the next start.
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

  // Functions that look up characters. A pointer is null if there is no such character, and valid until the
  // list is replaced.
  int CountDatas() const { return static_cast<int>(characters.size()); }
  const ChineseDictionaryInfo* GetChineseByWordId(int wordId) const;
  const ChineseDictionaryInfo* GetChineseByLevelId(int levelId) const;
  const ChineseDictionaryInfo* GetChineseByWord(const std::string& word) const;
  std::vector<ChineseDictionaryInfo> GetChineseListData(int start, int pageSize) const;

  // The progress of the learner who is logged in
  const Rows& GetChineseUserInfoListByUerId();
  // The progress with the character that a level teaches, all 0 if the learner has none yet. Empty if the
  // level teaches no character.
  std::optional<ChineseDictionaryUserInfo> GetChineseUserInfo(int levelId);
  int CountChineseData(int status);
  int CountChineseUserData(int wordId);

  // Characters together with the learner's progress, in the order of levels. Types 0 to 2 select characters
  // with that status that the learner did not know before the course, 4 those that were known before, any
  // other type all.
  std::vector<ChineseDictionaryData> GetChineseDataListByType(int type);
  std::vector<ChineseDictionaryData> GetChineseDataListByStatus(int status);
  std::vector<ChineseDictionaryData> GetUserStadyDatas();  // mastered characters, then those being learned
  std::optional<ChineseDictionaryData> SearchForChineseData(const std::string& txt);

  // Stores progress on the device and uploads it. `callback` gets true if the server has accepted it.
  void UpdateStatus(const Rows& rows, Done callback = {});
  void UpdateCloudStatus(const Rows& rows, Done callback = {});  // uploads progress without storing it
  void DeleteChineseUserByUserId();
  void Forget(ResetBy device);  // deletes the learner's progress, see CourseReset.h
  // Stores these rows and replaces the learner's previous ones for the same characters.
  void BatchInsertChineseUserInfo(const Rows& rows);

  // Fetches the list of characters if the server has a newer one. `actionFail` gets the reason if neither the
  // server nor the device has a list.
  void UpdateChineseDatas(std::function<void()> actionComplete = {},
                          std::function<void(std::string)> actionFail = {});
  // Merges the server's progress with the device's and uploads what the server lacks. `then` runs only if the
  // server has answered.
  void UpdateLocalStatus(std::function<void()> then = {});
  void UpdateChineseUserInfos();  // replaces the device's progress by the server's
  // Marks the characters of learned levels as mastered if they have no progress.
  void CheckChineseDataIsRight();

 private:
  bool Together(std::string_view what, const std::function<bool()>& steps);

  void ReadCharacters();
  void TakeCharacters(std::vector<ChineseDictionaryInfo> list);
  bool Replace(std::vector<ChineseDictionaryInfo> list);
  const ChineseDictionaryUserInfo* FindRow(int wordId);
  ChineseDictionaryData Join(const ChineseDictionaryInfo& character);
  template <class Choice>
  std::vector<ChineseDictionaryData> Choose(Choice choice);

  void Keep(const ChineseDictionaryUserInfo& row);  // stores the row in memory only
  // Stores rows on the device; `isNews` marks them for the next upload.
  bool Store(const Rows& changed, std::string_view what, bool isNews);
  void MarkSent(const Rows& sent, int owner);
  void InsertOrUpdataOneUserInfo(const ChineseDictionaryUserInfo& row);
  void Merge(Rows server, bool isMigrated = false);  // uploads the rows, too, if isMigrated is set
  void MigrateOldProgress();

  std::vector<ChineseDictionaryInfo> characters;  // all characters, in the order of the server's list
  std::unordered_map<int, size_t> byId, byLevel;
  std::unordered_map<std::string, size_t> byWord;

  int learner = -1;  // the learner whose progress `rows` holds
  Rows rows;
  std::unordered_map<int, size_t> rowOf;  // index into `rows` for each character's id
};

}  // namespace sprout
