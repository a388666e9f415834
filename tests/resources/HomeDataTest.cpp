/*
 * Checks how replies for the home screen and the character tests are turned into callback
 * arguments, and how picture addresses become file paths. Each test stores a prepared reply under
 * the name of a request, makes the call and waits with AwaitAll before it looks at the result.
 */
#include "platform/PreferenceKeys.h"
#include "resources/lists/ExamDal.h"
#include "resources/lists/MainDal.h"
#include "tests/net/ApiTest.h"

namespace sprout {
namespace {

class HomeDataTest : public ApiTest {
 protected:
  // Joins the three callback arguments with spaces, so an empty text shows up as two spaces in a
  // row, as in "true  3".
  std::string Announcement(std::string reply) {
    replies["announcement/get"] = std::move(reply);
    std::string told;
    MainDal::GetAnnouncement([&](bool isOk, const std::string& text, int count) {
      told = fmt::format("{} {} {}", isOk, text, count);
    });
    AwaitAll();
    return told;
  }
};

// The count may come as text or as a number. Replies without a usable data object all give the
// same message and a count of 0.
TEST_F(HomeDataTest, AnnouncementsHaveACountOrAnErrorMessage) {
  EXPECT_EQ(Announcement(R"({"err_code":0,"data":{"content":"好","count":"3"}})"), "true 好 3");
  EXPECT_EQ(Announcement(R"({"err_code":0,"data":{"count":3}})"), "true  3");
  EXPECT_EQ(Announcement(R"({"err_code":5,"err_msg":"no","data":{}})"), "false no 0");
  for (const char* unreadable : {R"({"err_code":0})", R"({"err_code":0,"data":[]})", "<html>"})
    EXPECT_EQ(Announcement(unreadable), "false 网络连接超时，错误码：JsonException 0");
}

TEST_F(HomeDataTest, PicturesAreStoredByTheirAddress) {
  const auto& categories = SceneCategorytService::getInstance();
  const std::string path = categories.GetThumbFilePath("https://a.test/1.png");
  EXPECT_EQ(path, categories.GetThumbPath() + SceneCategorytService::GetFileName("https://a.test/1.png"));
  EXPECT_NE(path, categories.GetThumbFilePath("https://a.test/2.png"));
  SceneCategorytService::DestoryInstance();
}

TEST_F(HomeDataTest, TestsOfCharactersNeedNoListOfSounds) {
  int answers = 0;
  std::vector<std::string> words;
  auto ask = [&](std::string reply) {
    replies["tongyinzi/list"] = std::move(reply);
    ExamDal::GetTYWords([&](bool isOk, std::string, std::vector<std::string> list) {
      answers += isOk;
      words = std::move(list);
    });
    AwaitAll();
  };
  ask(R"({"err_code":0,"data":{}})");
  ask("500");
  EXPECT_EQ(answers, 0);
  // An empty array is a valid answer, unlike the empty object above; together with the next reply
  // that makes 2.
  ask(R"({"err_code":0,"data":[]})");
  ask(R"({"err_code":0,"data":["他她它","在再"]})");
  EXPECT_EQ(answers, 2);
  EXPECT_EQ(words, (std::vector<std::string>{"他她它", "在再"}));

  UserDefaultKey::UserId.Set(42);
  ExamDal::SetExamProgress(7, 1);
  AwaitAll();
  EXPECT_NE(
      AskedFor("save-word-progress").at(0).target.find("?user_id=42&word_progress=7&word_progress_temp=1"),
      std::string::npos);
}

}  // namespace
}  // namespace sprout
