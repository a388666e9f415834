#pragma once
// The characters that a child knew before the course, which passes over their levels. The device's list is
// merged with the server's after each login and before a change is sent: what was marked or unmarked here and
// has not reached the server yet holds, for all other characters the server's list counts.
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
// The ids with "," between them; answered with a number above 0 when the server has taken them.
void SaveSkipWordList(const std::string& wordId, std::function<void(ApiIntValueInfo)> callback);
}  // namespace ChineseSkipDal

class ChineseSkipService : public Singleton<ChineseSkipService> {
 public:
  using Answer = std::function<void(const ApiIntValueInfo&)>;  // of the server
  static constexpr std::string_view CHINESE_SKIP_CONFIG_NAME = "ChineseSkipList";

  // As they stand in the file of the present learner; numbers leave out what is none, and 0.
  const std::vector<std::string>& GetList() { return Read().texts; }
  const std::vector<int>& GetListForInt() { return Read().numbers; }
  bool Has(int wordId) { return Read().known.contains(wordId); }

  void SaveStringConfig(std::string_view wordList);  // only on the device
  // Takes over the server's list; an empty one changes nothing.
  void SetList(const std::vector<ChineseSkipWordInfo>& list);
  void SaveConfig();  // writes that list
  void DeleteStringConfig();
  void Leave();  // at a log-out: what the server lacks stays for the learner's return

  void GetSkipWordList();  // merges the server's list with the device's
  // On the device and on the server.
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
  std::vector<ChineseSkipWordInfo> chineseSkipList;  // the last one that was merged
  int changes = 0;  // of the list, so that an answer of the server is known to be about the last one
};

}  // namespace sprout
