#pragma once
// The characters that a child knew before the literacy course; the levels that teach them are skipped. After
// each login and before each upload, the server's list of these characters replaces that on the device,
// except for changes that were not uploaded yet.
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
  // Replaces the known characters on the device with those on the server, unless the server has none.
  void SetList(const std::vector<ChineseSkipWordInfo>& list);
  // Writes the known characters from the last call of SetList to the learner's file again.
  void SaveConfig();
  void DeleteStringConfig();
  // Called when the learner logs out. Changes that were not uploaded yet stay on the device until the learner
  // returns.
  void Leave();

  void GetSkipWordList();  // merges the known characters on the device with those on the server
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
  // The known characters that the server had at the last merge.
  std::vector<ChineseSkipWordInfo> chineseSkipList;
  // Counts the changes of the known characters, so that answers to outdated uploads can be ignored.
  int changes = 0;
};

}  // namespace sprout
