#pragma once
// The list of characters that a child knew before the course; their levels are skipped. It is merged with the
// server's list after each login and before each upload. Changes on this device that were not uploaded yet
// win; for all other characters the server's list does.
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
// Uploads the ids of the characters, separated by ",". The answer is a number above 0 if the server has
// accepted them.
void SaveSkipWordList(const std::string& wordId, std::function<void(ApiIntValueInfo)> callback);
}  // namespace ChineseSkipDal

class ChineseSkipService : public Singleton<ChineseSkipService> {
 public:
  using Answer = std::function<void(const ApiIntValueInfo&)>;  // receives the server's answer
  static constexpr std::string_view CHINESE_SKIP_CONFIG_NAME = "ChineseSkipList";

  // The ids of the known characters: as texts exactly as in the learner's file, or as numbers without invalid
  // entries and 0.
  const std::vector<std::string>& GetList() { return Read().texts; }
  const std::vector<int>& GetListForInt() { return Read().numbers; }
  bool Has(int wordId) { return Read().known.contains(wordId); }

  void SaveStringConfig(std::string_view wordList);  // stores the list on the device without uploading it
  // Replaces the stored list by the server's; an empty list changes nothing.
  void SetList(const std::vector<ChineseSkipWordInfo>& list);
  void SaveConfig();  // writes the last list of SetList to the file again
  void DeleteStringConfig();
  void Leave();  // called at a logout; changes that were not uploaded stay stored for the learner's return

  void GetSkipWordList();  // merges the server's list with the device's
  // Both functions store the list on the device and upload it.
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
  std::vector<ChineseSkipWordInfo> chineseSkipList;  // the server's list after the last merge
  int changes = 0;  // counts changes of the list, to ignore answers to outdated uploads
};

}  // namespace sprout
