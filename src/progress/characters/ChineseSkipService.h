#pragma once
// The characters that a child knew before the literacy course; the levels that teach them are skipped. The
// list on the device is merged with the server's after each login and before each upload. Changes on the
// device that were not uploaded yet are kept; otherwise the server's list holds.
#include <string>
#include <unordered_set>
#include <vector>

#include "platform/Singleton.h"
#include "progress/stores/Unsent.h"
#include "resources/lists/ListRequest.h"

namespace sprout {

struct ChineseSkipWordInfo {
  int userId = 0, wordId = 0;
};

namespace ChineseSkipDal {
void GetSkipWordList(ListCallback<ChineseSkipWordInfo> callback);
// Uploads the ids of the characters, separated by ",". `callback` gets a number above 0 if the server has
// accepted them.
void SaveSkipWordList(const std::string& wordId, std::function<void(ApiIntValueInfo)> callback);
}  // namespace ChineseSkipDal

class ChineseSkipService : public Singleton<ChineseSkipService> {
 public:
  using Answer = std::function<void(const ApiIntValueInfo&)>;  // called with the server's reply to an upload
  static constexpr std::string_view CHINESE_SKIP_CONFIG_NAME = "ChineseSkipList";

  // Both functions return the ids of the known characters. `GetList` returns them as texts, exactly as in the
  // learner's file; `GetListForInt` returns them as numbers, without 0 and invalid entries.
  const std::vector<std::string>& GetList() { return Read().texts; }
  const std::vector<int>& GetListForInt() { return Read().numbers; }
  bool Has(int wordId) { return Read().known.contains(wordId); }

  // Stores a list of character ids on the device without uploading it.
  void SaveStringConfig(std::string_view wordList);
  // Replaces the list on the device with the server's. If the server's list is empty, nothing changes.
  void SetList(const std::vector<ChineseSkipWordInfo>& list);
  // Writes the list from the last call of SetList to the file again.
  void SaveConfig();
  void DeleteStringConfig();
  // Called when the learner logs out. Changes that were not uploaded yet stay on the device until the learner
  // returns.
  void Leave();

  void GetSkipWordList();  // merges the list on the device with the server's
  // Both functions store a list of character ids on the device and then upload it.
  void SaveSkipWordList(const std::vector<std::string>& skipList);
  void SaveSkipWordList(const std::string& wordList, Answer answer = {});

 private:
  struct Skipped {
    std::string path;
    std::vector<std::string> texts;
    std::vector<int> numbers;
    std::unordered_set<int> known;
  };
  Skipped& Read();
  void Write(std::string_view wordList);
  void DeleteFile();
  void Sync(Answer answer);
  void Merge(std::vector<ChineseSkipWordInfo> list, const Answer& answer);
  void Send(Answer answer);
  Skipped skipped;
  Unsent unsent;
  std::vector<ChineseSkipWordInfo> chineseSkipList;  // the list that the server had at the last merge
  int changes = 0;  // counts the changes of the list, so that answers to outdated uploads can be ignored
};

}  // namespace sprout
