/*
 * Keeps each learner's list of character ids in a comma-separated file, and a parsed copy of it in
 * `skipped`. Reads and writes go through Read(), which loads the file again when the learner has
 * changed or a write has emptied the cached path. Sync() fetches the server's list, Merge() lays
 * the ids marked in `unsent` over it and stores the result, and Send() uploads that if any marks
 * are left.
 */
#include "progress/characters/ChineseSkipService.h"

#include "accounts/Membership.h"
#include "engine/core/Words.h"
#include "engine/files/Files.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "progress/stores/LearnerList.h"
#include "ui/Say.h"

namespace sprout {

DESCRIBE(ChineseSkipWordInfo, Field(userId, user_id), Field(wordId, word_id));

namespace {

bool IsTaken(const ApiIntValueInfo& number) { return number && number.Data > 0; }

std::string Join(const std::vector<std::string>& words) {
  std::string all;
  // Only the exact text "0" is left out: "0", "12", "7" become "12,7".
  for (const std::string& word : words)
    if (word != "0") all += (all.empty() ? "" : ",") + word;
  return all;
}

}  // namespace

namespace ChineseSkipDal {

void GetSkipWordList(ListCallback<ChineseSkipWordInfo> callback) {
  ChineseNetworkService().CallAPI(
      fmt::format("{}v1/skip-word/list?user_id={}", AppConst::ApiHost.Text(), Membership.UserId()),
      [callback = std::move(callback)](const ApiReply& reply) {
        callback(WithoutMessage(reply, GetModelList<ChineseSkipWordInfo>(reply)));
      });
}

void SaveSkipWordList(const std::string& wordId, std::function<void(ApiIntValueInfo)> callback) {
  ChineseNetworkService().PostAPI(AppConst::ApiHost + "v1/skip-word/save",
                                  {{"user_id", std::to_string(Membership.UserId())}, {"word_id", wordId}},
                                  [callback = std::move(callback)](ApiReply reply) {
                                    callback(WithoutMessage(reply, GetIntValue(reply)));
                                  });
}

}  // namespace ChineseSkipDal

ChineseSkipService::Skipped& ChineseSkipService::Read() {
  std::string path = LearnerFile(AppType::Chinese, CHINESE_SKIP_CONFIG_NAME, LearnerOf(AppType::Chinese).id);
  if (path == skipped.path) return skipped;
  // Also empties the three lists, which would otherwise keep the previous learner's ids.
  skipped = {.path = std::move(path)};
  unsent.Open(AppType::Chinese, CHINESE_SKIP_CONFIG_NAME);
  std::string text = ReadLearnerFile(skipped.path);
  std::erase(text, '\n');
  for (std::string_view piece : Split(text, ',')) {
    // `texts` keeps every piece, the other two only numbers above 0: "12,x7,0,12" gives four
    // texts, 12 twice in `numbers` and once in `known`.
    const std::string& word = skipped.texts.emplace_back(Trimmed(piece));
    const bool isNumber = !word.empty() && word.find_first_not_of("0123456789") == word.npos;
    if (const int number = isNumber ? DataConverter::ToInt(word) : 0) {
      skipped.numbers.push_back(number);
      skipped.known.insert(number);
    }
  }
  // Earlier versions marked only the list as a whole if it was not uploaded yet. Now each character in it is
  // marked instead.
  const std::string unsentList = "ChineseSkipList_Unsent_" + LearnerOf(AppType::Chinese).id;
  if (Preferences::GetInt(unsentList)) {
    for (int word : skipped.known) unsent.Add(word);
    Preferences::Remove(unsentList);
  }
  return skipped;
}

void ChineseSkipService::Write(std::string_view wordList) {
  FileUtil::WriteToFile(Trimmed(wordList), Read().path, true);
  skipped.path.clear();  // makes the next call of Read() load the file again
  ++changes;
}

void ChineseSkipService::SaveStringConfig(std::string_view wordList) {
  // A copy, because the next Read() refills the same set. Ids found in just one of the two sets
  // get marked: from 3,5 to 5,8 these are 3 and 8.
  const std::unordered_set<int> before = Read().known;
  Write(wordList);
  const std::unordered_set<int>& now = Read().known;
  for (int word : before)
    if (!now.contains(word)) unsent.Add(word);
  for (int word : now)
    if (!before.contains(word)) unsent.Add(word);
}

void ChineseSkipService::SetList(const std::vector<ChineseSkipWordInfo>& list) {
  chineseSkipList = list;
  SaveConfig();
}

void ChineseSkipService::SaveConfig() {
  std::vector<std::string> words;
  for (const ChineseSkipWordInfo& word : chineseSkipList) words.push_back(std::to_string(word.wordId));
  // An empty list leaves the file as it is, so Merge() calls DeleteFile() for that case.
  if (!words.empty()) Write(Join(words));
}

// Keeps the marks in `unsent`, unlike DeleteStringConfig().
void ChineseSkipService::DeleteFile() {
  if (auto deleted = Delete(Read().path); !deleted) LogError("{}", deleted.error().detail);
  skipped.path.clear();
  ++changes;
}

void ChineseSkipService::DeleteStringConfig() {
  DeleteFile();
  unsent.Clear();
}

void ChineseSkipService::Leave() {
  // Opens the marks of the current learner before they are checked. The file must stay while there
  // are marks, since Merge() takes a marked id that is missing from it for a removal.
  Read();
  if (unsent.IsEmpty()) DeleteFile();
}

void ChineseSkipService::GetSkipWordList() { Sync({}); }

void ChineseSkipService::Sync(Answer answer) {
  ChineseSkipDal::GetSkipWordList([answer = std::move(answer), learner = Membership.UserId()](
                                      const ApiModelListInfo<ChineseSkipWordInfo>& list) {
    HideLoading();
    // A reply that arrives after another user has logged in must not be merged into that user's
    // list.
    if (list && learner == Membership.UserId()) return getInstance().Merge(list.Data, answer);
    if (answer) answer({list, 0});
  });
}

// For marked ids the device decides, for all others the server. With 1,2,3 on the server, 2,3,4
// here and marks on 1 and 4, the result is 2,3,4.
void ChineseSkipService::Merge(std::vector<ChineseSkipWordInfo> list, const Answer& answer) {
  const std::vector<int> here = GetListForInt();
  std::erase_if(list, [this](const ChineseSkipWordInfo& word) { return unsent.Has(word.wordId); });
  for (int word : here)
    if (unsent.Has(word)) list.push_back({Membership.UserId(), word});
  if (list.empty()) DeleteFile();
  else SetList(list);
  if (!unsent.IsEmpty()) Send(answer);
  else if (answer) answer({{}, 1});
}

void ChineseSkipService::Send(Answer answer) {
  ChineseSkipDal::SaveSkipWordList(
      Join(GetList()), [sent = changes, learner = Membership.UserId(),
                        answer = std::move(answer)](const ApiIntValueInfo& number) {
        HideLoading();
        ChineseSkipService& skip = getInstance();
        // If the list was written or deleted during the upload, `changes` differs and the marks
        // stay, so that the next Sync() uploads again.
        if (IsTaken(number) && sent == skip.changes && learner == Membership.UserId()) skip.unsent.Clear();
        if (answer) answer(number);
      });
}

void ChineseSkipService::SaveSkipWordList(const std::vector<std::string>& skipList) {
  SaveSkipWordList(Join(skipList));
}

void ChineseSkipService::SaveSkipWordList(const std::string& wordList, Answer answer) {
  ApplicationUtil::tempLevelId = 0;
  // Must come before Sync(), as Merge() would drop new ids that aren't marked yet.
  SaveStringConfig(wordList);
  Sync(std::move(answer));
}

}  // namespace sprout
