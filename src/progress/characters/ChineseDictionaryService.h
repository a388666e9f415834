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

  // These functions look up characters. A returned pointer is null if there is no such character. It becomes
  // invalid when a new list of characters is loaded.
  int CountDatas() const { return static_cast<int>(characters.size()); }
  const ChineseDictionaryInfo* GetChineseByWordId(int wordId) const;
  const ChineseDictionaryInfo* GetChineseByLevelId(int levelId) const;
  const ChineseDictionaryInfo* GetChineseByWord(const std::string& word) const;
  std::vector<ChineseDictionaryInfo> GetChineseListData(int start, int pageSize) const;

  // Returns the progress with all characters, for the learner who is logged in.
  const Rows& GetChineseUserInfoListByUerId();
  // Returns the progress with the character that a level teaches. All its fields are 0 if the learner hasn't
  // begun with that character. The result is empty if the level teaches no character.
  std::optional<ChineseDictionaryUserInfo> GetChineseUserInfo(int levelId);
  int CountChineseData(int status);
  int CountChineseUserData(int wordId);

  // Returns characters with the learner's progress, in the order of the levels. `type` selects them: 0 new
  // characters, 1 those that the learner has begun, 2 mastered ones, 4 those that the learner knew before the
  // course and skips, any other number all characters. Types 0 to 2 leave out the skipped ones.
  std::vector<ChineseDictionaryData> GetChineseDataListByType(int type);
  std::vector<ChineseDictionaryData> GetChineseDataListByStatus(int status);
  // Returns the mastered characters, followed by those that the learner has begun.
  std::vector<ChineseDictionaryData> GetUserStadyDatas();
  std::optional<ChineseDictionaryData> SearchForChineseData(const std::string& txt);

  // Stores progress on the device and uploads it. `callback` gets true if the server has accepted it.
  void UpdateStatus(const Rows& rows, Done callback = {});
  // Uploads progress without storing it on the device.
  void UpdateCloudStatus(const Rows& rows, Done callback = {});
  void DeleteChineseUserByUserId();
  // Deletes the learner's progress, because the parents have reset the course; see CourseReset.h.
  void Forget(ResetBy device);
  // Stores progress on the device. It replaces what was stored for the same characters and the same learner.
  void BatchInsertChineseUserInfo(const Rows& rows);

  // Fetches the characters of the course if the server has a newer list than the device. If that fails and
  // the device has no list either, `actionFail` is called with the reason.
  void UpdateChineseDatas(std::function<void()> actionComplete = {},
                          std::function<void(std::string)> actionFail = {});
  // Merges the server's progress with the progress on the device, and uploads what is missing on the server.
  // `then` runs only if the server has answered.
  void UpdateLocalStatus(std::function<void()> then = {});
  void UpdateChineseUserInfos();  // replaces the progress on the device with that of the server
  // Marks characters as mastered if the learner has completed their level but has no progress with them.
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

  // Stores one character's progress in memory, not in the database.
  void Keep(const ChineseDictionaryUserInfo& row);
  // Stores progress in memory and in the database. If `mustUpload` is true, it is uploaded later.
  bool Store(const Rows& changed, std::string_view what, bool mustUpload);
  void MarkSent(const Rows& sent, int owner);
  void InsertOrUpdataOneUserInfo(const ChineseDictionaryUserInfo& row);
  // Merges the server's progress with that on the device. If `isMigrated` is true, it comes from an earlier
  // version of the application and is uploaded again.
  void Merge(Rows server, bool isMigrated = false);
  void MigrateOldProgress();

  std::vector<ChineseDictionaryInfo> characters;  // all characters, in the order of the server's list
  std::unordered_map<int, size_t> byId, byLevel;
  std::unordered_map<std::string, size_t> byWord;

  int learner = -1;  // the id of the learner whose progress is in `rows`; -1 before any was loaded
  Rows rows;
  std::unordered_map<int, size_t> rowOf;  // for each character's id, the index of its progress in `rows`
};

}  // namespace sprout
