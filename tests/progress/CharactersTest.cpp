/*
 * Plays a learner's progress with Chinese characters through several devices that share one
 * account and one server. A device is a data folder: switching folders and dropping the service
 * instances makes the next call load what that device had stored. Tests make some requests fail to
 * leave changes unsent, then merge and compare the rows on the device with those at the server.
 * The rows are written as short texts for this. Requests and file writes must have ended before
 * each switch, or one device's data could land in another's folder.
 */
#include "progress/characters/ChineseDictionaryDal.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/characters/ChineseSkipService.h"

#include "accounts/Membership.h"
#include "platform/PreferenceKeys.h"
#include "platform/SubAppBehaviour.h"
#include "progress/stores/LevelIdSyncManager.h"
#include "progress/stores/StudyProgressService.h"
#include "resources/FileUtil.h"
#include "tests/ServedTest.h"

namespace sprout {
namespace {

using Row = ChineseDictionaryUserInfo;

class CharactersTest : public ServedTest {
 protected:
  CharactersTest() {
    Forget();  // earlier tests have left data that refers to their deleted folders
    DBManager::Instance().CloseDB();
    // Number 7 occurs twice and its first entry counts. Ordered by scene_id, the characters are 1,
    // 7, 3, 5, the order expected from the lists below.
    ServeCharacters(
        R"([{"word_id":1,"word":"一","scene_id":1,"x":"1.5","y":"?"},{"word_id":3,"word":"三","scene_id":3},
                        {"word_id":5,"word":"上","scene_id":5},{"word_id":7,"word":"下","scene_id":2},
                        {"word_id":7,"word":"twice","scene_id":9}])");
    LogIn();
  }
  ~CharactersTest() override {
    // Replies still under way could reach the services, so they are awaited before the instances
    // are dropped.
    FinishRequests();
    Forget();
    World::Clear();
  }
  void ServeCharacters(std::string_view list) {
    folder.Put("content/chinese/word-new/all.json", list);
    StartAgain();
  }
  static ChineseDictionaryService& Dictionary() { return ChineseDictionaryService::getInstance(); }
  // Acts like the end of the application. Pending files are written first, since what exists only
  // in memory is lost with the instances.
  static void Forget() {
    FileUtil::FinishSaving();
    ChineseDictionaryService::DestoryInstance();
    ChineseSkipService::DestoryInstance();
    CacheTimeService::DestoryInstance();
  }
  // Switches the data folder but leaves the preferences and the server as they are, so the same
  // learner stays logged in on every device.
  void TakeDevice(const std::string& name) {
    Settle();
    Forget();
    Folders::Set(folder / "builtin", folder / name);
  }
  // Waits for either callback and returns whether it was the one for success. The callbacks refer
  // to a local variable, so the function must not return before one has run.
  bool Refill() {
    std::optional<bool> done;
    Dictionary().UpdateChineseDatas([&] { done = true; }, [&](auto) { done = false; });
    EXPECT_TRUE(Await([&] { return done.has_value(); }));
    return done.value_or(false);
  }
  void Merge() {
    Dictionary().UpdateLocalStatus();
    Settle();
  }
  // Rows in a short form, such as "1:21111 5:10001": the character's number, its status, and the state of its
  // three modules.
  static std::string Text(std::vector<Row> rows) {
    // Sorted by number, so that texts from the device and the server can be compared whatever the
    // order of their rows. The digits after the colon are status, recognize, lesson, practise and
    // write.
    std::ranges::sort(rows, {}, &Row::wordId);
    std::string text;
    for (const Row& row : rows)
      text += fmt::format("{}{}:{}{}{}{}{}", text.empty() ? "" : " ", row.wordId, row.status, row.recognize,
                          row.lesson, row.practise, row.write);
    return text;
  }
  static std::string OnDevice() { return Text(Dictionary().GetChineseUserInfoListByUerId()); }
  std::string AtServer() {
    std::optional<std::string> rows;
    ChineseDictionaryDal::GetChineseDictionaryUserList([&](auto list) { rows = Text(list.Data); });
    EXPECT_TRUE(Await([&] { return rows.has_value(); }));
    return rows.value_or("");
  }
  static std::vector<int> Words(const std::vector<ChineseDictionaryData>& list) {
    std::vector<int> words;
    for (auto& data : list) words.push_back(data.wordId);
    return words;
  }
};

TEST_F(CharactersTest, KeepTheOldListUntilANewOneArrives) {
  server->Fail(ServerFailure::ErrorPage, "word-new/all");
  // The failure is used up by one request, so the second attempt succeeds.
  EXPECT_FALSE(Refill());
  EXPECT_TRUE(Refill());
  EXPECT_EQ(Dictionary().CountDatas(), 4);
  // An empty list from the server does not replace the stored one: four characters are still there
  // after the restart below.
  ServeCharacters("[]");
  EXPECT_TRUE(Refill());
  server->Fail(ServerFailure::ErrorPage, "word-new/all");
  EXPECT_TRUE(Refill());
  TakeDevice("data");
  EXPECT_EQ(Dictionary().CountDatas(), 4);
  EXPECT_EQ(Dictionary().GetChineseByLevelId(5)->word, "上");
  EXPECT_EQ(Dictionary().GetChineseByWord("下")->wordId, 7);
  // The text is compared as a plain value and matches no character, despite its quote.
  EXPECT_FALSE(Dictionary().GetChineseByWord("' OR 1=1 --"));
  EXPECT_FALSE(Dictionary().GetChineseByLevelId(6));
  EXPECT_EQ(Dictionary().GetChineseListData(2, 1200).size(), 2u);
}

TEST_F(CharactersTest, AreListedWithTheLearnersProgress) {
  EXPECT_TRUE(Refill());
  EXPECT_FALSE(Dictionary().GetChineseUserInfo(6));
  Row row = *Dictionary().GetChineseUserInfo(5);
  // A listed character without progress gets a row of zeros, while number 6, which is not in the
  // list, gets none.
  EXPECT_EQ(Text({row}), "5:00000");
  row.status = LearningCharacter;
  row.write = 1;
  Dictionary().UpdateStatus({row, Row::Mastered(1)});
  // Only 3 is a usable number here; the letter, the zero and the empty end are ignored.
  ChineseSkipService::getInstance().SaveStringConfig("3,x,0,");

  // Type 0 leaves out characters with progress as well as those marked as known, so just 7
  // remains. Type 4 lists the known ones, and both 3 and -1 list everything.
  EXPECT_EQ(Words(Dictionary().GetChineseDataListByType(0)), (std::vector{7}));
  EXPECT_EQ(Words(Dictionary().GetChineseDataListByType(2)), (std::vector{1}));
  EXPECT_EQ(Words(Dictionary().GetChineseDataListByType(3)), (std::vector{1, 7, 3, 5}));
  EXPECT_EQ(Words(Dictionary().GetChineseDataListByType(4)), (std::vector{3}));
  EXPECT_EQ(Words(Dictionary().GetChineseDataListByType(-1)), (std::vector{1, 7, 3, 5}));
  EXPECT_EQ(Words(Dictionary().GetUserStadyDatas()), (std::vector{1, 5}));
  const ChineseDictionaryData one = *Dictionary().SearchForChineseData("一");
  // The "?" served for y cannot be read as a number and becomes 0.
  EXPECT_EQ(std::tuple(one.x, one.y, one.status, one.write), std::tuple(1.5f, 0.f, 2, 1));
  EXPECT_EQ(Dictionary().SearchForChineseData("三")->getChineseIcon(true), "Sprites/ChineseNew/skip");

  // Another learner has none of this progress.
  Settle();
  const int first = UserDefaultKey::UserId.Get();
  LogIn("another");
  EXPECT_EQ(OnDevice(), "");
  // Deletes the rows of the learner who is logged in now; those of the first learner must survive,
  // as the last check shows.
  Dictionary().DeleteChineseUserByUserId();
  UserDefaultKey::UserId.Set(first);
  EXPECT_EQ(OnDevice(), "1:21111 5:10001");
}

TEST_F(CharactersTest, ProgressIsMergedFromTwoDevices) {
  EXPECT_TRUE(Refill());
  Dictionary().UpdateStatus(
      {Row{.wordId = 5, .status = 1, .recognize = 1}, Row{.wordId = 7, .status = 1, .lesson = 1}});
  Settle();
  // Without a network, the child makes progress with character 5 and learns a new one.
  server->Fail(ServerFailure::ErrorPage, "save-word-new", 2);
  Dictionary().UpdateStatus({Row{.wordId = 5, .status = 1, .lesson = 1, .recognize = 1}});
  Dictionary().UpdateStatus({Row{.wordId = 3, .status = 1, .write = 1}});

  TakeDevice("tablet");
  Merge();
  // The tablet sees only what reached the server. The lesson of character 5 and the whole of
  // character 3 are still waiting on the first device.
  EXPECT_EQ(OnDevice(), "5:11000 7:10100");
  Dictionary().UpdateStatus({Row{.wordId = 5, .status = 1, .write = 1, .recognize = 1}, Row::Mastered(7)});

  TakeDevice("data");
  Merge();
  // Modules are combined across devices. Character 5 has its lesson from the first device, write
  // from the tablet and recognize from both, while practise was done on neither, which gives
  // 11101.
  EXPECT_EQ(OnDevice(), "3:10001 5:11101 7:21111");
  EXPECT_EQ(AtServer(), OnDevice());
  TakeDevice("tablet");
  Merge();
  EXPECT_EQ(OnDevice(), "3:10001 5:11101 7:21111");
}

TEST_F(CharactersTest, ACharacterMissedOfflineStaysMissedUntilItIsPlayedAgain) {
  // A miss is a row with the status of learning and no module done. It has to take back finished
  // modules, so combining modules as in the test above is not enough.
  const auto missed = [](int word) { return Row{.wordId = word, .status = LearningCharacter}; };
  EXPECT_TRUE(Refill());
  Dictionary().UpdateStatus({Row::Mastered(1), Row::Mastered(3), Row::Mastered(5)});
  Settle();
  server->Fail(ServerFailure::ErrorPage, "save-word-new", 1);
  Dictionary().UpdateStatus({missed(1), missed(3)});

  TakeDevice("tablet");
  // Moves the clock on so that the tablet's change is clearly later than the misses made offline.
  Clock::Set(Clock::Unix() + 5);
  Merge();
  Dictionary().UpdateStatus({Row::Mastered(3)});

  TakeDevice("data");
  Merge();
  // For 3, the later mastery wins over the earlier miss. Character 1 was not played again after
  // its miss, so the miss stands although the tablet still had it as mastered.
  EXPECT_EQ(OnDevice(), "1:10000 3:21111 5:21111");
  EXPECT_EQ(AtServer(), OnDevice());

  // The first part of a lesson, played on a device that doesn't know the progress yet, takes nothing back.
  TakeDevice("third");
  EXPECT_TRUE(Refill());
  server->Fail(ServerFailure::ErrorPage, "save-word-new", 1);
  // This device has no row for character 5 yet, so the row starts from zeros. It must not be taken
  // for a miss, and the server's 21111 stays.
  Row begun = *Dictionary().GetChineseUserInfo(5);
  begun.recognize = 1;
  Dictionary().UpdateStatus({begun});
  Settle();
  Merge();
  EXPECT_EQ(OnDevice(), "1:10000 3:21111 5:21111");

  // The child masters a character without a network, and later misses it on another device.
  server->Fail(ServerFailure::ErrorPage, "save-word-new", 1);
  Dictionary().UpdateStatus({Row::Mastered(1)});
  TakeDevice("tablet");
  Clock::Set(Clock::Unix() + 5);
  Dictionary().UpdateStatus({missed(1)});
  TakeDevice("third");
  Merge();
  // The miss reached the server before the older mastery was sent. The time of the change decides,
  // not the time of arrival.
  EXPECT_EQ(OnDevice(), "1:10000 3:21111 5:21111");
  EXPECT_EQ(AtServer(), OnDevice());
  Clock::Reset();
}

TEST_F(CharactersTest, OldProgressIsMatchedByTheCharacterItself) {
  EXPECT_TRUE(Refill());
  // The old list numbers its characters differently: 上 is 40 there and 5 in the new list.
  // Character 41 has no counterpart in the new list, and 42 is in neither.
  folder.Put("content/chinese/word/all.json", R"([{"word_id":40,"word":"上"},{"word_id":41,"word":"gone"}])");
  StartAgain();
  std::optional<bool> isSaved;
  ChineseDal_Old::UpdateChineseUser(
      R"([{"word_id":40,"status":2,"lesson":1,"write":1,"practise":0},{"word_id":41,"status":2},{"word_id":42}])",
      [&](auto saved) { isSaved = saved.Data; });
  EXPECT_TRUE(Await([&] { return isSaved.has_value(); }) && *isSaved);
  Merge();
  // Lesson and write are carried over. The old status 2 arrives as 1, with recognize and practise
  // still open.
  EXPECT_EQ(OnDevice(), "5:10101");
  EXPECT_EQ(AtServer(), "5:10101");
}

TEST_F(CharactersTest, AFailedMigrationKeepsOldAndUnsentProgress) {
  EXPECT_TRUE(Refill());
  folder.Put("content/chinese/word/all.json", R"([{"word_id":40,"word":"上"},{"word_id":41,"word":"三"}])");
  StartAgain();
  ChineseDal_Old::UpdateChineseUser(R"([{"word_id":40,"lesson":1},{"word_id":41,"lesson":1}])", [](auto) {});
  Settle();
  server->Fail(ServerFailure::ErrorPage, "progress/save-word-new");
  Dictionary().UpdateStatus({Row::Mastered(5), Row::Mastered(1)});
  Settle();
  StartAgain();

  // Without the old list, the old numbers cannot be matched. The merge then sends nothing, not
  // even the unsent rows, and everything stays on the device for the next attempt.
  server->Fail(ServerFailure::ErrorPage, "word/all");
  Merge();
  EXPECT_EQ(AtServer(), "");
  StartAgain();
  Merge();
  // The unsent 5 and 1 count as mastered, and 3 comes from the old progress. The old lesson for 上
  // does not lower the mastered 5.
  EXPECT_EQ(Dictionary().CountChineseData(MasteredCharacter), 2);
  EXPECT_EQ(Dictionary().CountChineseData(LearningCharacter), 1);
  EXPECT_EQ(AtServer(), OnDevice());
}

TEST_F(CharactersTest, KnownCharactersBelongToTheLearner) {
  ChineseSkipService& skip = ChineseSkipService::getInstance();
  const std::string file = fmt::format("data/Config/ChineseSkipList_{}.txt", Membership.UserId());
  EXPECT_TRUE(skip.GetList().empty());
  skip.SaveSkipWordList(std::vector<std::string>{"12", "0", "7"});
  // The file name contains the learner's number. The zero is dropped, and the order of the list is
  // kept.
  EXPECT_EQ(folder.Get(file), "12,7\n");
  Settle();

  // If the request fails, the stored list does not change.
  server->Fail(ServerFailure::ErrorPage, "skip-word/list");
  skip.GetSkipWordList();
  Settle();
  EXPECT_EQ(skip.GetListForInt(), (std::vector{12, 7}));

  // Characters that were not sent yet are sent before the server's list is requested.
  server->Fail(ServerFailure::ErrorPage, "skip-word/save");
  skip.SaveSkipWordList("3");
  Settle();
  skip.GetSkipWordList();
  Settle();
  // Had the server's list been fetched first, it would have brought back 12 and 7 and lost the 3.
  EXPECT_EQ(skip.GetListForInt(), std::vector{3});

  TakeDevice("tablet");
  ChineseSkipService::getInstance().GetSkipWordList();
  Settle();
  EXPECT_TRUE(ChineseSkipService::getInstance().Has(3));
  // An empty text clears the list. TakeDevice waits for the request, so the first device then
  // finds the empty list at the server.
  ChineseSkipService::getInstance().SaveSkipWordList("");
  TakeDevice("data");
  ChineseSkipService::getInstance().GetSkipWordList();
  Settle();
  EXPECT_TRUE(ChineseSkipService::getInstance().GetList().empty());
}

TEST_F(CharactersTest, ProgressOfLevelsFromAnotherDeviceIsNotChanged) {
  const auto learn = [&](int level, int status) {
    StudyProgressService::getInstance().UpdateProgressForLevel(level, StudyType::Game, 1, 0, false);
    Row row = Row::Mastered(level);
    row.status = status;
    Dictionary().UpdateStatus({row});
  };
  EXPECT_TRUE(Refill());
  learn(1, MasteredCharacter);
  TakeDevice("tablet");
  // Forget does not cover this service, so it is dropped separately after each change of device.
  StudyProgressService::DestoryInstance();
  learn(3, LearningCharacter);  // a failed character test has made this character unlearned again
  TakeDevice("data");
  StudyProgressService::DestoryInstance();
  LevelIdSyncManager::getInstance().ChineseSyncLevel();
  Settle();
  // Level 3 was played, but that must not raise its character to mastered: the status stays 1
  // although all modules are done.
  EXPECT_EQ(OnDevice(), "1:21111 3:11111");
  EXPECT_EQ(AtServer(), OnDevice());
  StudyProgressService::DestoryInstance();
}

TEST_F(CharactersTest, KnownCharactersAreMergedFromTwoDevices) {
  const auto known = [] {
    const std::vector<int> list = ChineseSkipService::getInstance().GetListForInt();
    return std::set<int>(list.begin(), list.end());
  };
  ChineseSkipService::getInstance().SaveSkipWordList("1,2");
  TakeDevice("tablet");
  ChineseSkipService::getInstance().GetSkipWordList();
  Settle();
  ChineseSkipService::getInstance().SaveSkipWordList("2,3,4");

  // The application on this device has been running since before the other device's changes.
  TakeDevice("data");
  ChineseSkipService::getInstance().SaveSkipWordList("1,2,5");
  Settle();
  // Each device's changes count against the list it last knew. The first device knew 1 and 2, so
  // it only adds 5; the tablet removed 1 and added 3 and 4. Replacing the whole list would bring 1
  // back and lose 3 and 4.
  EXPECT_EQ(known(), (std::set{2, 3, 4, 5}));

  // Changes are made without a network, and then another child logs in.
  server->Fail(ServerFailure::ErrorPage, "skip-word", 10);
  ChineseSkipService::getInstance().SaveSkipWordList("2,3,4,6");
  Settle();
  const int learner = UserDefaultKey::UserId.Get();
  BehaviourOf(AppType::Chinese).Logout();
  UserDefaultKey::UserId.Set(learner + 10);
  // Unsent changes stay with the learner who made them: the other child sees none of them, and
  // they are sent after the first learner has returned.
  EXPECT_EQ(known(), std::set<int>());
  server->Fail(ServerFailure::None);
  UserDefaultKey::UserId.Set(learner);
  ChineseSkipService::getInstance().GetSkipWordList();
  Settle();
  TakeDevice("tablet");
  ChineseSkipService::getInstance().GetSkipWordList();
  Settle();
  EXPECT_EQ(known(), (std::set{2, 3, 4, 6}));

  // An earlier version of the application has stored a list that was never sent.
  folder.Put(fmt::format("tablet/Config/ChineseSkipList_{}.txt", learner), "2,7");
  Preferences::Set(fmt::format("ChineseSkipList_Unsent_{}", learner), 1);
  // Dropped so that the next call reads the file just written instead of the list in memory.
  ChineseSkipService::DestoryInstance();
  ChineseSkipService::getInstance().GetSkipWordList();
  Settle();
  // Nothing tells which entries were removed from such a list, so it can only add: 7 joins, while
  // 3, 4 and 6 stay although they are absent from it.
  EXPECT_EQ(known(), (std::set{2, 3, 4, 6, 7}));
}

}  // namespace
}  // namespace sprout
