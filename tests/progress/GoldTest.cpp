/*
 * Checks that earned coins reach the server once, even after failed requests, restarts, a full
 * disk or a change of learner. Coins enter a learner's stored list directly or through a temporary
 * store that TakePending empties, and UpdateToClound sends the list and yields a balance. The
 * tests compare the text of the stored list, the sum of unconfirmed coins and the balance. The
 * service is a single instance that would outlive a test, so it is destroyed between the stages of
 * a test and at its end.
 */
#include "progress/rewards/GoldService.h"

#include <regex>

#include "accounts/Membership.h"
#include "engine/core/Bus.h"
#include "engine/files/SimulatedFullDisk.h"
#include "platform/ApplicationUtil.h"
#include "platform/MsgConst.h"
#include "tests/ServedTest.h"

namespace sprout {
namespace {

class GoldTest : public ServedTest {
 protected:
  GoldTest() { LogIn(); }
  ~GoldTest() override {
    FinishRequests();
    Restart();
  }
  static GoldService& Gold() { return GoldService::getInstance(); }
  static void Restart() {
    // Waiting writes have to reach the disk first, because the next instance begins with what the
    // file says.
    FileUtil::FinishSaving();
    GoldService::DestoryInstance();
  }
  // The stored list of coins that the server does not have yet, without the random IDs of its entries.
  std::string Ledger(int learner = Membership.UserId()) {
    FileUtil::FinishSaving();
    const std::string text = folder.Get(fmt::format("data/Config/Gold_{}.txt", learner));
    // The IDs differ from run to run. The pattern takes the comma before the field along, so that
    // the rest stays valid JSON.
    return std::regex_replace(text, std::regex(R"(,"mark":"\w+")"), "");
  }
  // Sends the coins. Returns the new balance, or −1 after a failure.
  int Send() {
    std::optional<int> balance;
    Gold().UpdateToClound([&](int now, auto) { balance = now; });
    EXPECT_TRUE(Await([&] { return balance.has_value(); }));
    // −2 stands for a callback that never came and so differs from the −1 that the service reports
    // after a failure.
    return balance.value_or(-2);
  }
};

TEST_F(GoldTest, CoinsAreNeitherLostNorCountedTwice) {
  ApplicationUtil::SetGoldNumTemp("ChineseGame", 20, 35);
  ApplicationUtil::SetGoldNumTemp("ChineseExam", 5, 0);
  Gold().TakePending();
  // The first call turns 20 and 5 into one entry of 25, with the type and number of the later
  // amount. The second finds nothing left and must not add the coins again.
  Gold().TakePending();
  EXPECT_EQ(Ledger(), "[{\"num\":25,\"type\":\"ChineseExam\",\"sn\":0}]\n");
  server->Fail(ServerFailure::ErrorPage, "credit/batch");
  EXPECT_EQ(Send(), -1);

  Restart();
  EXPECT_EQ(Gold().Unconfirmed(), 25);
  int announced = 0;
  auto listener = Bus::Listen(MsgConst::UpdateGold, [&](int balance) { announced = balance; });
  // Coins that are earned while a request is running are sent with the next one.
  std::vector<int> balances;
  Gold().UpdateToClound([&](int balance, auto) { balances.push_back(balance); });
  // These 3 coins miss the first request, which yields 25. The second call then yields 25 + 3 =
  // 28.
  Gold().AddRecord(AddGoldType::Exam, 3, 6);
  Gold().UpdateToClound([&](int balance, auto) { balances.push_back(balance); });
  EXPECT_TRUE(Await([&] { return balances.size() == 2; }));
  EXPECT_EQ(balances, (std::vector{25, 28}));
  EXPECT_EQ(announced, 28);
  EXPECT_EQ(Membership.Gold(), 28);
  EXPECT_EQ(Ledger(), "[]\n");
}

TEST_F(GoldTest, CoinsCountOnceWhenTheAnswerIsLost) {
  Gold().SetList({{20, "ChineseGame", 1}});  // an entry without an ID, as in files of earlier versions
  Gold().AddRecord("ChineseGame", 20, 1);    // adds coins for the same lesson again
  server->Fail(ServerFailure::CutOff, "credit/batch");
  EXPECT_EQ(Send(), -1);
  Restart();
  // Both entries count although they name the same lesson: 20 + 20 = 40. If the server had booked
  // the request with the lost answer and then counted its repetition too, this would be 80.
  EXPECT_EQ(Send(), 40);
  EXPECT_EQ(Ledger(), "[]\n");
}

TEST_F(GoldTest, CoinsBelongToTheLearnerWhoEarnedThem) {
  Gold().AddRecord("ChineseGame", 20, 1);
  server->Fail(ServerFailure::Late, "credit/batch", 1, 60);
  bool isAnswered = false;
  Gold().UpdateToClound([&](int, auto) { isAnswered = true; });
  bool isSent = false;
  FileUtil::AfterSaving([&] { isSent = true; });
  ASSERT_TRUE(Await([&] { return isSent; }));
  const int first = Membership.UserId();
  // These 5 coins are still in the temporary store at the logout. They have to go to the first
  // learner's list, not to that of the next one.
  ApplicationUtil::SetGoldNumTemp("ChineseGame", 5, 2);
  Membership.Loginout();
  LogIn("another");
  Gold().TakePending();
  EXPECT_FALSE(isAnswered);
  server->Fail(ServerFailure::None);  // from now on, the server answers
  EXPECT_TRUE(Await([&] { return isAnswered; }));
  EXPECT_EQ(Membership.Gold(), 0);
  EXPECT_EQ(Gold().Unconfirmed(), 0);
  // The late answer has removed the 20 coins from the first learner's list, although another
  // learner is logged in by then.
  EXPECT_EQ(Ledger(first), "[{\"num\":5,\"type\":\"ChineseGame\",\"sn\":2}]\n");
}

TEST_F(GoldTest, CoinsOutliveAFullDiskAndAnotherLearner) {
  const int first = Membership.UserId();
  simulatesFullDisk = true;
  Gold().AddRecord("ChineseGame", 20, 1);
  FileUtil::FinishSaving();
  UserDefaultKey::UserId.Set(first + 1);
  Restart();
  EXPECT_EQ(Gold().Unconfirmed(), 0);
  UserDefaultKey::UserId.Set(first);
  Restart();
  // The file could not be written, yet the coins are back after two restarts. They are therefore
  // kept outside the instance, separately for each learner.
  EXPECT_EQ(Gold().Unconfirmed(), 20);
  simulatesFullDisk = false;
  EXPECT_EQ(Ledger(), "[{\"num\":20,\"type\":\"ChineseGame\",\"sn\":1}]\n");
}

TEST_F(GoldTest, ReadsCoinsOfEarlierVersions) {
  const std::string stray = fmt::format("data/english/Config/english/Gold_{}.txt", Membership.UserId());
  folder.Put(stray, R"([{"num":5,"type":"","sn":2}])");
  simulatesFullDisk = true;
  Gold();
  EXPECT_NE(folder.Get(stray), "(none)") << "the coins can't be stored elsewhere yet";
  GoldService::DestoryInstance();
  simulatesFullDisk = false;
  EXPECT_EQ(Gold().Unconfirmed(), 5);
  Restart();
  // Still 5 and not 10: the coins were taken over once, and the old file is gone.
  EXPECT_EQ(Gold().Unconfirmed(), 5);
  EXPECT_EQ(folder.Get(stray), "(none)");
}

}  // namespace
}  // namespace sprout
