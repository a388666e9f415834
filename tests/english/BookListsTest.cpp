/*
 * Uploads a recording against prepared server replies and checks which message the caller is told.
 */
#include "english/books/BookLists.h"
#include "tests/net/ApiTest.h"

namespace sprout {
namespace {

using EnglishBookUpload = ApiTest;

TEST_F(EnglishBookUpload, SucceedsOnlyWhenTheServerConfirmsIt) {
  folder.Put("data/p0.wav", "take");
  const struct {
    const char *file, *reply;
    // Success takes an existing file, an err_code of 0 and the word "success" together. A reply
    // without err_code fails, and so does a missing file, whatever the server would say.
    bool isOk;
  } cases[] = {{"p0.wav", R"({"err_code": 0, "data": {"ret": "success"}})", true},
               {"p0.wav", R"({"err_code": 0, "data": {"ret": "later"}})", false},
               {"p0.wav", R"({"data": {"ret": "success"}})", false},
               {"p0.wav", "<html>", false},
               {"missing.wav", R"({"err_code": 0, "data": {"ret": "success"}})", false}};
  for (const auto& one : cases) {
    replies["store"] = one.reply;
    std::string told;
    EnglishBookDal::UploadAudio(folder / (std::string("data/") + one.file),
                                {{"host", "api.sprout.test/store"}},
                                [&](bool, std::string message) { told = message; });
    // An empty text means that no answer has come yet, which works because both messages have
    // words in them.
    ASSERT_TRUE(Await([&] { return !told.empty(); }));
    EXPECT_EQ(told, one.isOk ? "上传成功" : "上传失败") << one.reply;
  }
}

}  // namespace
}  // namespace sprout
