#include "literacy_games/training/TrainingService.h"

#include "engine/core/World.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/characters/ChineseSkipService.h"
#include "progress/stores/StudyProgressService.h"
#include "tests/ServedTest.h"

namespace sprout {
namespace {

class TrainingServiceTest : public ServedTest {
 protected:
  ~TrainingServiceTest() override {
    FinishRequests();
    FileUtil::FinishSaving();
    TrainingService::DestoryInstance();
    StudyProgressService::DestoryInstance();
    ChineseDictionaryService::DestoryInstance();
    ChineseSkipService::DestoryInstance();
    World::Clear();
  }
  void TakeDevice(const std::string& name) {
    Settle();
    FileUtil::FinishSaving();
    TrainingService::DestoryInstance();
    Folders::Set(folder / "builtin", folder / name);
  }
  void Sync() {
    bool isDone = false;
    TrainingService::SyncWithCloud([&] { isDone = true; });
    EXPECT_TRUE(Await([&] { return isDone; }));
    Settle();
  }
  // The stored results as text. "1:2/21" is level 1, finished with a star (2), whose first word was right (2)
  // and whose second was wrong (1).
  static std::string Text() {
    std::string text;
    for (const TrainData& level : TrainingService::getInstance().Results()) {
      text += fmt::format("{}{}:{}/", text.empty() ? "" : " ", level.levelId, level.star);
      for (const TrainWord& word : *level.words) text += std::to_string(word.status);
    }
    return text;
  }
  static void Play(int level, TrainStar star, TrainStatus word) {
    TrainingService::getInstance().Add({level, star, {{7, word}}});
  }
};

TEST_F(TrainingServiceTest, StoresResultsUntilTheServerHasThem) {
  LogIn();
  Play(1, WithoutStar, TrainWrong);
  Settle();
  server->Fail(ServerFailure::ErrorPage, "word-train", 10);
  Play(1, WithStar, TrainRight);
  Settle();
  Play(2, WithoutStar, TrainWrong);
  TakeDevice("data");  // restarts the application on the same device
  Sync();
  EXPECT_EQ(Text(), "1:2/2 2:1/1");

  server->Fail(ServerFailure::None);
  Sync();
  TakeDevice("tablet");
  Sync();
  EXPECT_EQ(Text(), "1:2/2 2:1/1");
  Play(1, WithoutStar, TrainWrong);  // the star stays; the results of the words are those of the last attempt
  TakeDevice("data");
  Sync();
  EXPECT_EQ(Text(), "1:2/1 2:1/1");
}

TEST_F(TrainingServiceTest, AResetOnAnotherDeviceDeletesWhatTheServerHad) {
  LogIn();
  Play(1, WithStar, TrainRight);
  Settle();
  server->Fail(ServerFailure::ErrorPage, "word-train", 1);
  Play(2, WithStar, TrainRight);
  Settle();
  Get(ChineseNetworkService(), fmt::format("{}v1/progress/reset-new?user_id={}", AppConst::ApiHost.Text(),
                                           UserDefaultKey::UserId.Get()));
  Sync();
  EXPECT_EQ(Text(), "2:2/2");
  TakeDevice("tablet");
  Sync();
  EXPECT_EQ(Text(), "2:2/2");
}

}  // namespace
}  // namespace sprout
