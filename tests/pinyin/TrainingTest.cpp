/*
 * Checks that training results wait in a file until the server accepts them, and how pinyin,
 * download errors and reading sounds are presented. An upload first stores its result, then sends
 * what is waiting and reports its end through a callback. The fixture counts uploads begun and
 * ended, so a test can wait for all of them before it looks at the file or the requests.
 */
#include "accounts/Membership.h"
#include "pinyin/reading/ReadResource.h"
#include "pinyin/training/SpellTrainResultService.h"
#include "pinyin/training/TrainHttpDownload.h"
#include "pinyin/training/TrainLevelManager.h"
#include "platform/PreferenceKeys.h"
#include "tests/Waiting.h"
#include "tests/net/ApiTest.h"

namespace sprout {
namespace {

using Service = SpellTrainResultService;

class TrainingRecords : public ApiTest {
 protected:
  void Upload(std::optional<Service::Counts> result) {
    Service::getInstance().UpLoadTrainResult(result, false, [this] { ++ended; });
    ++begun;
  }
  void AwaitUploads() {
    // The end of one request may lead to another, so one wait is not enough. The limit of 20
    // rounds makes a lost callback fail the check below instead of hanging the test.
    for (int round = 0; round < 20 && ended < begun; ++round) {
      AwaitAll();
      Pass(0.05);
    }
    ASSERT_EQ(ended, begun);
  }
  static size_t Waiting() { return Service::GetLocalTrainResult("0").size(); }

  int begun = 0, ended = 0;
};

TEST_F(TrainingRecords, WaitUntilTheServerAcceptsThem) {
  // With no new result and nothing waiting, no request is sent, yet the callback still comes.
  Upload({});
  AwaitUploads();
  EXPECT_TRUE(AskedFor("train/save").empty());

  TrainLevelManager::LEVELID = 7;
  int right = 0;
  // Data that says success is not enough without an error code of 0. Each refusal keeps the
  // record, so the number waiting grows from 1 to 3.
  for (const char* refusal : {R"({"data":"success"})", R"({"err_code":3})", "404"}) {
    replies["train/save"] = refusal;
    Upload({{++right, 1}});
    AwaitUploads();
    EXPECT_EQ(Waiting(), right) << refusal;
  }
  EXPECT_EQ(Service::GetLocalTrainResult("0").at(2).scene_id, "7");

  replies.clear();
  Upload({});
  AwaitUploads();
  // Once all records are accepted, the file itself is removed.
  EXPECT_FALSE(FileExists(Service::PathOf("0")));
}

TEST_F(TrainingRecords, ARecordMadeDuringAnUploadIsSentByTheNextOne) {
  Upload({{9, 1}});
  // The first upload is still under way here, so this record must neither join its request nor be
  // lost.
  Upload({{5, 5}});
  AwaitUploads();
  const auto requests = AskedFor("train/save");
  ASSERT_EQ(requests.size(), 2);
  // Both records have single digits only, so equal lengths mean equal numbers of records.
  EXPECT_EQ(requests[0].body.size(), requests[1].body.size());  // each request sends one record
  EXPECT_EQ(Waiting(), 0);
}

TEST_F(TrainingRecords, ARecordThatCannotBeSavedIsSentNevertheless) {
  // Creating a file below the record file's path turns that path into a folder, so saving must
  // fail.
  ASSERT_TRUE(WriteFile(Service::PathOf("0") + "/in the way", ""));
  Upload({{9, 1}});
  AwaitUploads();
  EXPECT_EQ(AskedFor("train/save").size(), 1);
}

TEST_F(TrainingRecords, ADamagedFileIsRenamed) {
  ASSERT_TRUE(WriteFile(Service::PathOf("0"), "nonsense"));
  EXPECT_EQ(Waiting(), 0);
  EXPECT_TRUE(FileExists(Service::PathOf("0") + ".damaged"));
}

TEST(TrainingResult, HighlightsTheMissingPart) {
  // Only the text before the space is used. Of the choices, p is not in it, and m is marked.
  EXPECT_EQ(MarkedPinyin({.word = "mi 米", .selectStrs = {"p", "m", "i"}}), "<color=#D60501>m</color>i");
  EXPECT_EQ(MarkedPinyin({.word = "huā 花", .answer_letters = "uā"}), "h<color=#D60501>uā</color>");
  EXPECT_EQ(MarkedPinyin({.word = "mi", .answer_letters = "b"}), "mi");
}

TEST(TrainDownload, DistinguishesErrorsOfServerNetworkAndDisk) {
  // A status without an error is a refusal by the server, and an error is the network's, even
  // after status 200 when the transfer broke off. If the reply shows neither, the disk is blamed
  // and the reason is appended.
  for (auto& [refusal, text] : std::vector<std::pair<WebReply, std::string>>{
           {{.status = 404}, "下载文件失败，请重试！（NotFound）"},
           {{.error = "Could not resolve host"}, "下载网络异常，请重试！（NameResolutionFailure）"},
           {{.status = 200, .error = "transfer closed"}, "下载网络异常，请重试！（ReceiveFailure）"},
           {{}, "下载失败，文件读写异常,请重试！why"}})
    EXPECT_EQ(TrainHttpDownload::FailedText("why", refusal), text);
}

class Reading : public DeviceTest {};

TEST_F(Reading, OnlyTheLetterOCanBeReadAsWo) {
  AppConstSpell::UserDefault_SettingOSpeakMode.Set(1);
  const Read_Character_Mode list{.audioPath = "Read/"};
  EXPECT_EQ(ReadResource::AudioPath(list, {"o", "read_o"}), "Audios/common/letter/wo");
  EXPECT_EQ(ReadResource::AudioPath(list, {"ong", "read_ong"}), "Read/read_ong");
}

}  // namespace
}  // namespace sprout
