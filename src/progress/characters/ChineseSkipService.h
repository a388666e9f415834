#pragma once
// The characters that a child knew before the course, which passes over their levels. The server's list takes
// the place of the device's after each login, but never of a change that has not reached it yet.
#include <string>
#include <unordered_set>
#include <vector>

#include "platform/Singleton.h"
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

  void GetSkipWordList();  // from the server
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
  void Write(std::string_view wordList, bool isSent);
  void Send(const std::string& wordList, Answer answer);
  void Fetch();
  Skipped skipped;
  std::vector<ChineseSkipWordInfo> chineseSkipList;  // the server's last
  int changes = 0;  // of the list, so that an answer of the server is known to be about the last one
};

}  // namespace sprout
