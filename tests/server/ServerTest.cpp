#include "tests/server/ServerTest.h"

#include <openssl/pem.h>
#include <unistd.h>

#include <set>

#include "engine/core/Log.h"
#include "engine/draw/PictureFile.h"
#include "engine/files/Database.h"
#include "engine/files/Digest.h"
#include "resources/QETag.h"
#include "server/Call.h"
#include "server/Certificate.h"
#include "server/Listener.h"

namespace sprout {
namespace {

constexpr char Key[] = "0123456789abcdef0123456789abcdef", Start[] = "0123456789abcdef";

TEST_F(ServerTest, GivesADeviceTheSameAccountAfterARestart) {
  Login();
  const int64_t first = id;
  Reply("/chinese/v1/credit/batch",
        {{"user_id", std::to_string(id)}, {"data", R"([{"num":20},{"num":-5},{"num":3}])"}});
  Reply("/chinese/v1/progress/progress-new",
        {{"user_id", std::to_string(id)}, {"scene_id", "7"}, {"game", "1"}});
  const std::string certificate = server->CertificateDer();
  const int port = server->Port();

  Restart();
  EXPECT_EQ(server->CertificateDer(), certificate);
  EXPECT_EQ(server->Port(), port);
  EXPECT_EQ(Login()["credit"], Value(23));
  EXPECT_EQ(id, first);
  EXPECT_EQ(Reply(Mine("/chinese/v1/progress/user-progress-new"))["data"][size_t{0}]["game"], Value(1));
}

// The server's address, which other devices know, contains the fingerprint of its certificate.
TEST_F(ServerTest, KeepsItsCertificateForGood) {
  const std::string data = folder / "data/server";
  const server::Certificate made = *server::LoadCertificate(data);
  time_t later = time(nullptr) + int64_t{60} * 365 * 86400;
  EXPECT_EQ(X509_cmp_time(X509_get0_notAfter(made.body.get()), &later), 1)
      << "it would have expired if it had been made while the clock was in 1970";

  const server::Certificate expired = server::MakeCertificate(made.key, -30, -1);
  FILE* file = fopen((data + "/certificate.pem").c_str(), "w");
  PEM_write_X509(file, expired.body.get());
  fclose(file);
  Restart();
  EXPECT_EQ(server->CertificateDer(), expired.Der());
  Restart([](ServerSetup& setup) { setup.isPrivate = true; });
  EXPECT_NE(server->CertificateDer(), expired.Der()) << "the application would refuse its own server";
}

// Devices store a learner's progress under the learner's number. So they would mix up two learners with the
// same number.
TEST_F(ServerTest, GivesEachNumberOnceAlsoAfterABackupWasRestored) {
  const std::string data = folder / "data/server", backup = folder / "backup";
  Login();
  std::set<int64_t> given{id};
  server.reset();
  std::filesystem::copy(data, backup, std::filesystem::copy_options::recursive);
  for (const char* child : {"before the backup is restored", "after it", "with a new server"}) {
    Restart();
    device = child;
    token.clear();
    Login();
    EXPECT_TRUE(given.insert(id).second) << child;
    EXPECT_LE(id, INT32_MAX) << "clients cannot handle greater numbers";
    server.reset();
    std::filesystem::remove_all(data);
    if (given.size() < 3) std::filesystem::rename(backup, data);
  }
}

TEST_F(ServerTest, FindsAllFilesAfterItsFoldersWereMoved) {
  folder.Put("content/packages/level6.zip", "lesson");
  folder.Put("content/chinese/res-new/package.json", R"([{"item_id":1,"file":"~/packages/level6.zip"}])");
  Login();
  const std::string picture = WritePng({1, 1, {Pixel()}});
  const auto path = [&](const Value& address) { return address.AsText()->substr(server->Address().size()); };
  const std::string lesson = path(Reply("/chinese/v1/res-new/package")["data"][size_t{0}]["file"]),
                    portrait = path(Send(Mine("/chinese/v1/user/update-avatar"),
                                         {{"data", picture, "a.png", "image/png"}})["data"]);
  server.reset();
  // Earlier versions stored absolute paths.
  for (const std::string& step :
       {std::string("pragma user_version = 2"),
        fmt::format("update texts set value = '{}/' || value where name like 'file %'", folder / "content"),
        fmt::format("insert into texts values('file {0}', '{1}/{0}')", Paths::Name(portrait),
                    folder / "data/server/uploads")})
    ASSERT_TRUE(Database::Open(folder / "data/server/server.db")->Run(step)) << step;
  std::filesystem::rename(folder / "data/server", folder / "moved data");
  std::filesystem::rename(folder / "content", folder / "moved content");
  Restart([this](ServerSetup& setup) {
    setup.dataFolder = folder / "moved data";
    setup.contentFolder = folder / "moved content";
  });
  EXPECT_EQ(client->Get(lesson)->body, "lesson");
  EXPECT_EQ(client->Get(portrait)->body, picture);
  EXPECT_EQ(path(Reply(Mine("/chinese/v1/user/profile"))["data"]["avatar"]), portrait);
  for (const char* wrong : {"/files/", "/files/..", "/files/../server.db"})
    EXPECT_EQ(client->Get(wrong)->status, 404) << wrong;
}

// Other devices know the address of a server that runs alone.
TEST_F(ServerTest, KeepsItsPortWhileAnotherProgramUsesIt) {
  const int port = server->Port();
  const auto startWhileInUse = [&](std::function<void(ServerSetup&, int& other)> change) {
    client.reset();
    server.reset();
    int other = server::Listen(true, port);
    EXPECT_GE(other, 0);
    Restart([&](ServerSetup& setup) { change(setup, other); });
    if (other >= 0) close(other);
    return server->Port();
  };
  EXPECT_NE(startWhileInUse([](ServerSetup& setup, int&) { setup.isPrivate = true; }), port);
  Restart();
  EXPECT_EQ(server->Port(), port) << "the application has used another one only once";
  EXPECT_EQ(startWhileInUse([&](ServerSetup& setup, int& other) {
              setup.waitForPort = [&](int awaited) {
                EXPECT_EQ(awaited, port);
                return !close(std::exchange(other, -1));
              };
            }),
            port);
  const int next =
      startWhileInUse([](ServerSetup& setup, int&) { setup.waitForPort = [](int) { return false; }; });
  EXPECT_NE(next, port);
  Restart();
  EXPECT_EQ(server->Port(), next);
}

TEST_F(ServerTest, RefusesWrongSignaturesTimesAndLogins) {
  const std::string now = std::to_string(time(nullptr)), old = std::to_string(time(nullptr) - 3600);
  const std::string path = "/chinese/v1/scene-new/list?platform=android";
  struct {
    const char* about;
    httplib::Headers headers;
    int expected;
  } cases[] = {
      {"as it should be", {}, 0},
      {"signed as another application", {{"app-sign", SignatureOf(path, "salt of math")}}, 0},
      {"pinyin's own signature",
       {{"app-sign", ""},
        {"timestamp", now},
        {"sign", PinyinSignatureOf(path, 3, atoll(now.c_str()), "salt of math")}},
       0},
      {"wrong salt", {{"app-sign", SignatureOf(path, "guessed")}}, 403},
      {"no signature", {{"app-sign", ""}}, 403},
      {"unknown channel", {{"channel-id", "99"}}, 403},
      {"an hour late", {{"ts", old}}, 403},
  };
  for (const auto& [about, headers, expected] : cases)
    EXPECT_EQ(Reply("/chinese/v1/scene-new/list", {}, headers)["err_code"], Value(expected)) << about;
  // Clients with a wrong clock can still request the settings, because the reply contains the server's time.
  EXPECT_EQ(Reply("/chinese/v1/server/setting", {}, {{"ts", old}})["err_code"], Value(0));

  // The server refuses requests for another learner, for an account of another back end, and without a login.
  Login();
  for (const int64_t wrong : {id + 10, id + 1})
    EXPECT_EQ(Reply("/chinese/v1/progress/word-new?user_id=" + std::to_string(wrong))["err_code"],
              Value(401));
  token.clear();
  EXPECT_EQ(Reply(Mine("/chinese/v1/progress/word-new"))["err_code"], Value(401));
}

TEST_F(ServerTest, EncryptsRepliesOnRequest) {
  const auto open = [](const Value& data) {
    return DecryptAes(*DecodeBase64(*DecodeBase64(*data.AsText())), Key, Start).ValueOr("not decrypted");
  };
  const Value reply = Reply("/chinese/v1/user/login-by-guest", {{"device_id", device}}, {{"encrypt", "1"}});
  const Value inner = ParseJson(open(reply["data"])).ValueOr("no JSON");
  EXPECT_EQ(inner["err_code"], Value(0));
  EXPECT_LE(std::abs(*inner["data"]["response_time"].AsInt() - time(nullptr)), 1);
  EXPECT_EQ(inner["data"]["guest"], Value(1));
  EXPECT_EQ(open(Reply("/centre/api/v1/server/ssl-public-key")["data"]),
            EncodeBase64(server->CertificateDer()));
}

TEST_F(ServerTest, MergesProgressWithoutLoss) {
  Login();
  const std::string user = std::to_string(id);
  Reply("/chinese/v1/progress/progress-new",
        {{"user_id", user}, {"scene_id", "7"}, {"game", "1"}, {"star", "3"}});
  Reply("/chinese/v1/progress/progress-new", {{"user_id", user}, {"scene_id", "7"}, {"star", "2"}});
  const Value batch =
      Reply("/chinese/v1/progress/batch-progress",
            {{"user_id", user},
             {"data", R"([{"scene_id":0,"game":1},{"scene_id":7,"game":0},{"scene_id":8,"game":1}])"}});
  EXPECT_EQ(batch["data"], Value(1));
  const Value levels = Reply(Mine("/chinese/v1/progress/user-progress-new"));
  EXPECT_EQ(levels["user_id"], Value(id));
  EXPECT_EQ(WriteJson(levels["data"]),
            fmt::format(R"([{{"user_id":{0},"scene_id":7,"game":1,"star":3,"test":0}},)"
                        R"({{"user_id":{0},"scene_id":8,"game":1,"test":0,"star":0}}])",
                        id));

  // After a failed character test, the character counts as unlearned again.
  for (const char* status : {"2", "1"})
    Reply("/chinese/v1/progress/save-word-new",
          {{"user_id", user},
           {"data", fmt::format(R"([{{"word_id":5,"status":2}},{{"word_id":6,"status":{}}}])", status)}});
  EXPECT_EQ(Reply(Mine("/chinese/v1/progress/word-new"))["data"][1]["status"], Value(1));
  EXPECT_EQ(WriteJson(Reply(Mine("/chinese/v1/progress/word-new-progress"))["data"]),
            R"({"learn_today":1,"learn_total":1})");
  for (int64_t time :
       // The character was learned long ago and repeated today.
       {int64_t{1700000000}, int64_t{::time(nullptr)}})
    Reply("/chinese/v1/progress/save-word-new",
          {{"user_id", user}, {"data", fmt::format(R"([{{"word_id":7,"status":2,"time":{}}}])", time)}});
  EXPECT_EQ(WriteJson(Reply(Mine("/chinese/v1/progress/word-new-progress"))["data"]),
            R"({"learn_today":1,"learn_total":2})");

  // Sends all levels at once, as a device does after a long time without a network.
  std::string all;
  for (int level = 1; level < 1440; ++level)
    all += fmt::format("{}{{\"scene_id\":{},\"game\":1}}", level > 1 ? "," : "[", level);
  Reply("/chinese/v1/progress/batch-progress", {{"user_id", user}, {"data", all + "]"}});
  EXPECT_EQ(Reply(Mine("/chinese/v1/progress/user-progress-new"))["data"].AsList()->size(), 1439u);

  // The pinyin back end has other names for its fields, and uses percentages and dates.
  Login("/pinyin/");
  Reply(Mine("/pinyin/v1/progress/progress") + "&scene_id=2",
        {{"pin1", "62.5"}, {"test1_date", "2026-03-01"}});
  const Value lesson = Reply(Mine("/pinyin/v1/progress/user-progress"))["data"][size_t{0}];
  EXPECT_EQ(lesson["pin1_progress"], Value(62.5));
  EXPECT_EQ(lesson["test1_date"], Value("2026-03-01"));
}

TEST_F(ServerTest, StoresPicturesAndRecordings) {
  Login();
  const std::string picture = WritePng({1, 1, {Pixel()}}), upload = Mine("/chinese/v1/user/update-avatar");
  // In this PNG file, the second chunk claims to have more bytes than the file.
  const std::string greedy = picture.substr(0, 33) + "\x7f\xff\xff\xf0tEXt" + picture.substr(33);
  for (const std::string& wrong : {std::string("text"), picture.substr(0, 40), greedy})
    EXPECT_EQ(Send(upload, {{"data", wrong, "a.png", "image/png"}})["err_code"], Value(422));
  const std::string address = *Send(upload, {{"data", picture, "a.png", "image/png"}})["data"].AsText();
  EXPECT_EQ(Ask(address.substr(server->Address().size()))->body, picture);
  EXPECT_EQ(Reply(Mine("/chinese/v1/user/profile"))["data"]["avatar"], Value(address));

  Login("/english/");
  const Value permit =
      Reply(Mine("/english/v1/user-book/audio") + "&book_id=4&quantity=2")["data"]["policy"][1];
  const std::string storage = permit["host"].AsText()->substr(server->Address().size());
  const auto store = [&](const std::string& key) {
    return Send(storage, {{"policy", *permit["policy"].AsText(), "", ""},
                          {"Signature", *permit["Signature"].AsText(), "", ""},
                          {"key", key, "", ""},
                          {"file", "sound", "page2.wav", "audio/wave"}});
  };
  EXPECT_EQ(store(*permit["key"].AsText())["data"]["ret"], Value("success"));
  EXPECT_EQ(store("book/another")["err_code"], Value(403));
}

TEST_F(ServerTest, ReportsCoursesByTheirStages) {
  folder.Put("content/knowledge/album/all.json", R"([{"album_id":1,"name":"animals"}])");
  folder.Put("content/knowledge/album-item/list.json",
             R"([{"album_id":1,"item_id":4,"zhishi_point":3},{"album_id":1,"item_id":2,"zhishi_point":5}])");
  Login("/knowledge/");
  for (const char* stage : {"video", "question", "summary", "summary"})
    Reply("/knowledge/v1/progress/save-course-progress",
          {{"user_id", std::to_string(id)}, {"album_id", "1"}, {"item_id", "2"}, {"type", stage}});
  const Value report = Reply(Mine("/knowledge/v1/progress/get-report"))["data"];
  EXPECT_EQ(report["done_zhishi_point"], Value(5));
  EXPECT_EQ(report["albums"][size_t{0}]["children"][1]["star"], Value(3));
  const Value album = Reply(Mine("/knowledge/v1/progress/get-album-progress") + "&album_id=1")["data"];
  EXPECT_EQ(album[size_t{0}]["finish"], Value(0));
  EXPECT_EQ(album[1]["practice_num"], Value(2));
}

TEST_F(ServerTest, ReportsStartedMathLevels) {
  Login("/math/");
  Reply(Mine("/math/v1/progress/progress-detail"),
        {{"data", R"([{"scene_id":1,"name":"scene_1","total_num":3,"finish_num":0},
                      {"scene_id":2,"name":"scene_1","total_num":3,"finish_num":2}])"}});
  const Value levels = Reply(Mine("/math/v1/progress/progress-statistics"))["data"];
  ASSERT_EQ(levels.AsList()->size(), 1u);
  EXPECT_EQ(levels[size_t{0}]["scene_id"], Value(2));
}

TEST_F(ServerTest, NameAndPortraitAreTheSameInAllSubApps) {
  const auto shown = [&](const std::string& base) {
    const Value profile = Login(base);
    return PlainText(profile["nickname"]) + " " + PlainText(profile["avatar"]);
  };
  Login("/pinyin/");
  Reply(Mine("/pinyin/v1/user/update-profile"), {{"nickname", "小禾"}, {"avatar", "3"}});
  Login("/english/");
  Reply(Mine("/english/v1/user/update-profile"), {{"nickname", "Lily"}, {"avatar", "3"}, {"age", "6"}});
  EXPECT_EQ(shown("/chinese/"), "小禾 3");
  Login();
  Reply(Mine("/chinese/v1/user/update-profile"), {{"nickname", "大禾"}, {"avatar", "4"}});
  for (const char* base : {"/chinese/", "/pinyin/", "/math/", "/knowledge/"})
    EXPECT_EQ(shown(base), "大禾 4") << base;
  EXPECT_EQ(shown("/english/"), "Lily 4");
  EXPECT_EQ(Login()["age"], Value(6));
}

TEST_F(ServerTest, AResetAlsoForgetsTheSkippedCharacters) {
  Login();
  const auto skipped = [&] { return Reply(Mine("/chinese/v1/skip-word/list"))["data"]; };
  const Value none = skipped();
  Reply(Mine("/chinese/v1/skip-word/save"), {{"word_id", "3,4"}});
  ASSERT_NE(skipped(), none);
  Reply(Mine("/chinese/v1/progress/reset-new"));
  EXPECT_EQ(skipped(), none);
}

TEST_F(ServerTest, RanksClassmates) {
  std::string anna;
  for (const auto& [who, lessons] : {std::pair{"Anna", 1}, {"Ben", 3}, {"Anton", 2}}) {
    device = who;
    token.clear();
    Login("/pinyin/");
    if (anna.empty()) anna = std::to_string(id);
    Reply(Mine("/pinyin/v1/user/update-profile"), {{"nickname", ""}, {"nickname", who}, {"city", "c"}});
    for (int lesson = 1; lesson <= lessons; ++lesson)
      Reply(Mine("/pinyin/v1/progress/progress") + "&scene_id=" + std::to_string(lesson), {{"game", "100"}});
  }
  const auto names = [&](const std::string& list) {
    std::string found;
    const Value reply = Reply(Mine("/pinyin/v1/top/" + list))["data"];
    for (const Value& row : *reply.AsList()) found += *row["nickname"].AsText() + " ";
    return found;
  };
  EXPECT_EQ(names("country"), "Ben Anton Anna ");
  EXPECT_EQ(names("follow"), "Anton ");
  Reply(Mine("/pinyin/v1/relation/follow") + "&follow_user_id=" + anna);
  EXPECT_EQ(names("follow"), "Anton Anna ");
  EXPECT_EQ(Reply(Mine("/pinyin/v1/top/nearby") + "&keyword=AN")["data"].AsList()->size(), 2u);
  EXPECT_EQ(Reply(Mine("/pinyin/v1/user/medal"))["data"].AsList()->size(), 2u);
}

TEST_F(ServerTest, ListsTrainingsInTheOrderOfTime) {
  Login("/pinyin/");
  Reply(Mine("/pinyin/v1/train/save"), {{"data", R"([{"scene_id":"9","right_num":"10","create_time":1},
                                                     {"scene_id":"9","right_num":"9","create_time":2},
                                                     {"scene_id":"9","right_num":"4","create_time":10}])"}});
  std::string results;
  const Value level = Reply(Mine("/pinyin/v1/train/query"))["data"][8];
  for (const Value& training : *level["records"].AsList()) results += PlainText(training["right_num"]) + " ";
  EXPECT_EQ(results, "10 9 4 ");
}

TEST_F(ServerTest, ReportsAssessmentsByTheirQuestions) {
  folder.Put(
      "content/english/test/question.json",
      R"([{"scene_id":3,"sn":0,"test_type":"listen","content_type":"word","content":"cat","content_id":7},
                 {"scene_id":3,"sn":1,"test_type":"read","content_type":"word","content":"dog","content_id":8},
                 {"scene_id":4,"sn":0,"test_type":"read","content_type":"word","content":"cat","content_id":7}])");
  Login("/english/");
  Reply(Mine("/english/v1/test/save-result"),
        {{"data[0][result]", "1"}, {"data[1][result]", "0"}, {"data[0][api]", "0"}, {"scene_id", "3"}});
  EXPECT_EQ(WriteJson(Reply(Mine("/english/v1/achievement/stats"))["data"]["read"]["word"]),
            R"({"total":1,"good":0,"bad":1})");
  const Value tested = Reply(Mine("/english/v1/test/detail") + "&test_type=listen&content_type=word")["data"];
  ASSERT_EQ(tested.AsList()->size(), 1u);
  EXPECT_EQ(tested[size_t{0}]["content"], Value("cat"));
  EXPECT_EQ(tested[size_t{0}]["result"], Value(0));

  // A word that was right in listening and in speaking counts as one learned word.
  Reply(Mine("/english/v1/test/save-result"), {{"data[0][result]", "1"}, {"scene_id", "4"}});
  EXPECT_EQ(Reply(Mine("/english/v1/achievement/stats"))["data"]["word"], Value(1));

  // A question without a new score keeps its earlier result.
  Reply(Mine("/english/v1/test/save-result"),
        {{"data[0][api]", "0"}, {"data[1][result]", "1"}, {"data[1][api]", "0"}, {"scene_id", "3"}});
  EXPECT_EQ(Reply(Mine("/english/v1/achievement/stats"))["data"]["word"], Value(2));
}

TEST_F(ServerTest, CountsScoredSentences) {
  Login("/english/");
  const auto send = [&](const char* first, const char* second) {
    Reply("/english/v1/game/sync-api-count",
          {{"user_id", std::to_string(id)}, {"scene_id", "3"}, {"data[]", first}, {"data[]", second}});
  };
  send("2", "0");
  send("1", "1");
  EXPECT_EQ(WriteJson(Reply(Mine("/english/v1/game/api-count"))["data"]),
            R"([{"scene_id":3,"sn":0,"number":2},{"scene_id":3,"sn":1,"number":1}])");
}

TEST_F(ServerTest, ChangeTimesFollowTheContentOfTheList) {
  const auto time = [&] { return *Reply("/chinese/v1/server/last-updated-at")["data"]["scene_new"].AsInt(); };
  const int64_t empty = time();
  EXPECT_GT(empty, 0);
  std::string levels = "[";
  for (int level = 1; level <= 1440; ++level)
    levels += fmt::format(R"({}{{"scene_id":{},"name":"level","word_id":"{}","type":"{}"}})",
                          level > 1 ? "," : "", level, level, level % 6 ? "" : "test");
  folder.Put("content/chinese/scene-new/list.json", levels + "]");
  const int64_t filled = time();
  EXPECT_GT(filled, empty);
  EXPECT_EQ(Reply("/chinese/v1/scene-new/list")["data"].AsList()->size(), 1440u);

  // A build replaces a file that the list names, while the server runs.
  folder.Put("content/chinese/scene-new/list.json", R"([{"scene_id":1,"image":"~/picture.png"}])");
  const int64_t missing = time();
  folder.Put("content/picture.png", "old");
  const int64_t made = time();
  EXPECT_GT(made, missing);
  folder.Put("content/picture.png", "newer");
  const int64_t changed = time();
  EXPECT_GT(changed, made);
  EXPECT_EQ(
      *Reply("/chinese/v1/scene-new/list")["data"][size_t{0}]["image"].AsText(),
      fmt::format("{}/files/{}.png", server->Address(), QETag::CalcHash(folder / "content/picture.png")));
  Restart();
  EXPECT_EQ(time(), changed);
}

TEST_F(ServerTest, ServesTheFilesOfAListAfterTheDiskWasFull) {
  folder.Put("content/picture.png", "picture");
  folder.Put("content/chinese/scene-new/list.json", R"([{"scene_id":1,"image":"~/picture.png"}])");
  auto database = Database::Open(folder / "data/server/server.db");
  ASSERT_TRUE(
      database->Run("create trigger full before insert on texts begin select raise(abort, 'full'); end"));
  EXPECT_NE(Reply("/chinese/v1/scene-new/list")["err_code"], Value(0));
  ASSERT_TRUE(database->Run("drop trigger full"));
  const std::string image = *Reply("/chinese/v1/scene-new/list")["data"][size_t{0}]["image"].AsText();
  EXPECT_EQ(client->Get(image.substr(server->Address().size()))->body, "picture");
}

TEST_F(ServerTest, ServersWithDifferentListsHaveDifferentChangeTimes) {
  // As if both computers began to count the time at the same moment.
  std::set<int64_t> times;
  for (int number = 0; number < 3; ++number) {
    folder.Put("content/chinese/scene-new/list.json", fmt::format(R"([{{"scene_id":{}}}])", number));
    Restart([&](ServerSetup& setup) { setup.dataFolder += std::to_string(number); });
    times.insert(*Reply("/chinese/v1/server/last-updated-at")["data"]["scene_new"].AsInt());
  }
  EXPECT_EQ(times.size(), 3u);
  // Earlier versions of the application load a list only if its time is later than that of their copy, which
  // may come from another server.
  EXPECT_LT(*times.rbegin(), time(nullptr) + 24 * 60 * 60);
}

// Over a weak radio link, the list of all packages would take too long.
TEST_F(ServerTest, CompressesLongListsForClientsThatAcceptIt) {
  std::string rows;
  for (int i = 0; i < 2000; ++i) rows += fmt::format(R"({}{{"item_id":{}}})", i ? "," : "", i);
  folder.Put("content/chinese/res-new/package.json", "[" + rows + "]");
  folder.Put("content/chinese/word-new/all.json", R"([{"word_id":1}])");
  struct {
    const char *path, *accepted, *encoding;
  } cases[] = {{"/chinese/v1/res-new/package", "gzip", "gzip"},
               {"/chinese/v1/res-new/package", "identity", ""},
               {"/chinese/v1/word-new/all", "gzip", ""}};
  for (const auto& [path, accepted, encoding] : cases) {
    const auto answer = Ask(path, {}, {{"Accept-Encoding", accepted}});
    ASSERT_TRUE(answer) << path << accepted;
    EXPECT_EQ(answer->get_header_value("Content-Encoding"), encoding) << path << accepted;
    EXPECT_NE(answer->body.find(R"("err_code":0)"), std::string::npos) << path << accepted;
  }
  EXPECT_EQ(Reply("/chinese/v1/res-new/package")["data"][size_t{1999}]["item_id"], Value(1999));
}

TEST_F(ServerTest, ServesPackagesByHashAndByteRange) {
  std::string bytes(5 << 20, '\0');
  for (size_t i = 0; i < bytes.size(); ++i) bytes[i] = static_cast<char>(i * 7 + i / 251);
  folder.Put("content/packages/level6.zip", bytes);
  folder.Put("content/chinese/res-new/package.json",
             R"([{"item_id":1,"file":"~/packages/level6.zip"}, {"file":"~/../x"}])");
  const Value row = Reply("/chinese/v1/res-new/package")["data"][size_t{0}];
  const std::string hash = QETag::CalcHash(folder / "content/packages/level6.zip");
  EXPECT_EQ(*row["file"].AsText(), fmt::format("{}/files/{}.zip", server->Address(), hash));
  EXPECT_EQ(row["size_byte"], Value(bytes.size()));

  const std::string path = "/files/" + hash + ".zip";
  struct {
    const char* range;
    int status;
    size_t from, length;
  } cases[] = {{"bytes=0-", 206, 0, 5 << 20},      {"bytes=5000000-", 206, 5000000, (5 << 20) - 5000000},
               {"bytes=10-19", 206, 10, 10},       {"bytes=5242870-9999999", 206, 5242870, 10},
               {"bytes=-10", 206, 5242870, 10},    {"bytes=-9999999", 206, 0, 5 << 20},
               {"bytes=0-1,0-1", 200, 0, 5 << 20}, {"bytes=5242880-", 416, 0, 0}};
  for (const auto& [range, status, from, length] : cases) {
    const auto part = Ask(path, {}, {{"Range", range}});
    ASSERT_TRUE(part) << range;
    EXPECT_EQ(part->status, status) << range;
    EXPECT_TRUE(part->body == bytes.substr(from, length)) << range;
  }
  EXPECT_EQ(Ask("/files/../server.db")->status, 404);
}

// Other children's devices download a profile picture when they show the ranking, so it must be a file of
// this server.
TEST_F(ServerTest, IgnoresPortraitsFromOtherServers) {
  Login("/pinyin/");
  const auto save = [&](const std::string& avatar, const std::string& nickname) {
    const Value saved = Reply(Mine("/pinyin/v1/user/update-profile"),
                              {{"avatar", avatar}, {"avatar_type", ""}, {"nickname", nickname}})["data"];
    EXPECT_EQ(saved["nickname"], Value(nickname));
    return saved["avatar"];
  };
  const Value photo = Send(Mine("/pinyin/v1/user/update-avatar"),
                           {{"data", WritePng({1, 1, {Pixel()}}), "a.png", ""}})["data"];
  EXPECT_EQ(save("7", "a"), Value("7"));
  EXPECT_EQ(save(*photo.AsText(), "b"), photo);
  for (const char* foreign : {"http://127.0.0.1/reboot", "https://elsewhere.test/files/a.png", "11", "~/a"})
    EXPECT_EQ(save(foreign, "c"), photo) << foreign;
  const Value large = Send("/chinese/admin-api/v1/server/upload?package_id=1",
                           {{"data", std::string(300'000, 'a'), "large.png", ""}})["data"];
  EXPECT_EQ(save(*large.AsText(), "d"), photo) << "each device would fetch it";

  ASSERT_TRUE(
      Database::Open(folder / "data/server/server.db")
          ->Run(
              "update lists set value = json_set(value, '$.\"avatar at pinyin\"', 'http://elsewhere.test')"));
  const Value old = Reply(Mine("/pinyin/v1/user/profile"))["data"];
  EXPECT_EQ(old["avatar"], Value("1"));
  EXPECT_EQ(old["avatar_type"], Value("system"));
}

// An update may redraw the pictures from which learners choose theirs.
TEST_F(ServerTest, ARedrawnPortraitStaysChosen) {
  folder.Put("content/panda.png", "panda");
  folder.Put("content/chinese/user/avatar-list.json", R"([{"image":"~/panda.png"}])");
  const Value chosen = Reply("/chinese/v1/user/avatar-list")["data"][size_t{0}]["image"];
  Login();
  Reply(Mine("/chinese/v1/user/update-profile"), {{"avatar", *chosen.AsText()}});
  folder.Put("content/panda.png", "a better panda");
  Restart();
  Reply("/chinese/v1/user/avatar-list");
  EXPECT_EQ(Login()["avatar"], chosen);
  EXPECT_EQ(client->Get(chosen.AsText()->substr(server->Address().size()))->body, "a better panda");
}

TEST_F(ServerTest, AccountsWithAPhoneNumberNeedThatNumber) {
  const httplib::Params number{{"mobile", "13812345678"}};
  const auto login = [&](std::string captcha) {
    return Reply("/chinese/v1/user/login-by-mobile", {{"mobile", "13812345678"}, {"captcha", captcha}});
  };
  Login();
  const int64_t guest = id;
  EXPECT_EQ(Reply("/chinese/v1/user/send-captcha?mobile=13812345678")["data"], Value(true));
  EXPECT_EQ(Reply("/chinese/v1/user/send-captcha?mobile=13812345678")["err_code"], Value(429));
  EXPECT_EQ(login("12")["err_code"], Value(422));
  const Value user = login(code)["data"];
  EXPECT_EQ(user["user_id"], Value(guest)) << "a guest keeps its progress";
  EXPECT_EQ(user["mobile"], Value("13812345678"));
  EXPECT_EQ(login(code)["err_code"], Value(422)) << "a code serves once";
  EXPECT_EQ(Reply("/math/v1/user/login-by-other-app", number)["data"]["guest"], Value(0));

  device = "stranger";
  EXPECT_EQ(Reply("/math/v1/user/login-by-other-app", number)["err_code"], Value(403));
  Login();
  const auto bind = [&](const std::string& captcha) {
    return Reply(Mine("/chinese/v1/user/bind-mobile") +
                 "&mobile=13812345678&captcha=" + captcha)["business_code"];
  };
  EXPECT_EQ(bind(code), Value(0));
  // Deletes the record of the last text message, as if the pause before the next one were over.
  ASSERT_TRUE(
      Database::Open(folder / "data/server/server.db")->Run("delete from texts where name like 'code:%'"));
  Reply("/chinese/v1/user/send-captcha?mobile=13812345678");
  EXPECT_EQ(bind(code), Value(540)) << "the number belongs to another account";

  // Only a guest with the right code hears that the number has another account. Until the parents agree to
  // the change, the guest stays logged in, and the code stays valid.
  Restart([](ServerSetup& setup) { setup.askIdentity = true; });
  const auto ask = [&](const std::string& captcha) {
    return Reply(
        Mine("/chinese/v1/user/login-by-mobile"),
        {{"mobile", "13812345678"}, {"captcha", captcha}, {"keeps_guest", "1"}, {"real_verify_ver", "1"}});
  };
  const Value wrong = ask("12");
  EXPECT_EQ(wrong["err_code"], Value(422));
  EXPECT_EQ(wrong["data"]["leaves_guest"], Value());
  EXPECT_EQ(ask(code)["data"]["leaves_guest"], Value(1));
  EXPECT_EQ(Reply(Mine("/chinese/v1/user/profile"))["data"]["guest"], Value(1));
  EXPECT_EQ(login(code)["data"]["user_id"], Value(guest));
}

TEST_F(ServerTest, OnlyTheLatestGuestsProgressGoesToANewNumberOrPartner) {
  const auto logOut = [&](const Value& user) {
    Reply("/chinese/v1/user/logout",
          {{"user_id", PlainText(user["user_id"])}, {"token", PlainText(user["user_token"])}});
    return user["user_id"];
  };
  const auto logInWith = [&](const std::string& mobile) {
    Reply("/chinese/v1/user/send-captcha?mobile=" + mobile);
    return logOut(Reply("/chinese/v1/user/login-by-mobile", {{"mobile", mobile}, {"captcha", code}})["data"]);
  };
  const auto enterAsGuest = [&] {
    token.clear();
    return Login()["user_id"];
  };
  device = "at home";
  const Value sister = logInWith("13800000001");
  device = "shared tablet";
  const Value guest = enterAsGuest();
  EXPECT_EQ(logInWith("13800000001"), sister);
  const Value brother = logInWith("13800000002");
  EXPECT_NE(brother, guest);
  EXPECT_NE(brother, sister);
  const Value cousin =
      Reply("/chinese/v1/user/login-by-sns", {{"sns_type", "qq"}, {"openid", "cousin"}})["data"];
  EXPECT_NE(cousin["user_id"], guest);
  EXPECT_EQ(enterAsGuest(), cousin["user_id"]) << "as in another sub-app, before the log-out";
  logOut(cousin);
  EXPECT_NE(logInWith("13800000003"), cousin["user_id"]) << "whose progress is not this child's";
  EXPECT_EQ(enterAsGuest(), guest);
  EXPECT_EQ(logInWith("13800000004"), guest);

  // On a device without an earlier guest, guest logins go on opening the partner's account after its log-out.
  device = "new tablet";
  token.clear();
  const Value friendsChild =
      logOut(Reply("/chinese/v1/user/login-by-sns", {{"sns_type", "qq"}, {"openid", "friend"}})["data"]);
  EXPECT_EQ(logInWith("13800000005"), friendsChild);
}

TEST_F(ServerTest, LoginsWorkAfterTheClockWasSetBack) {
  const std::string path = "/chinese/v1/user/send-captcha?mobile=13812345678";
  ASSERT_EQ(Reply(path)["data"], Value(true));
  ASSERT_TRUE(
      Database::Open(folder / "data/server/server.db")
          ->Run("update texts set value = json_set(value, '$.at', json_extract(value, '$.at') + 86400) "
                "where name like 'code:%' or name like 'messages for address %'"));
  EXPECT_EQ(Reply(path)["data"], Value(true));
}

TEST_F(ServerTest, ADayWithTheClockAYearAheadIsNotToday) {
  const auto medal = [&] { return Login()["login_medal"]; };
  EXPECT_EQ(medal(), Value(0));
  Reply(Mine("/chinese/v1/progress/save-word-new"),
        {{"data", fmt::format(R"([{{"word_id":5,"status":2,"time":{}}}])", time(nullptr))}});
  auto database = Database::Open(folder / "data/server/server.db");
  for (const char* step : {"update accounts set created = created + 31536000",
                           "update lists set changed = changed + 31536000, "
                           "value = json_set(value, '$.time', changed + 31536000) where list = 'words'"})
    ASSERT_TRUE(database->Run(step));
  EXPECT_EQ(medal(), Value(1)) << "for coming back on another day";
  EXPECT_EQ(WriteJson(Reply(Mine("/chinese/v1/progress/word-new-progress"))["data"]),
            R"({"learn_today":0,"learn_total":1})");
}

TEST_F(ServerTest, DeletesAllDataOfAClosedAccount) {
  const std::string number = "13812345678", picture = WritePng({1, 1, {Pixel()}});
  const auto sendPicture = [&](const char* name) {
    const Value address =
        Send(Mine("/chinese/v1/user/update-avatar"), {{"data", picture, name, "image/png"}})["data"];
    return address.AsText()->substr(server->Address().size());
  };
  const std::string uploads = folder / "data/server/uploads";
  device = "neighbour";
  Login();
  const std::string neighbours = sendPicture("a.png"), neighbour = std::to_string(id);
  device = "own device";
  Login();
  Reply("/chinese/v1/user/send-captcha?mobile=" + number);
  Reply("/chinese/v1/user/login-by-mobile", {{"mobile", number}, {"captcha", code}});
  Reply(Mine("/chinese/v1/user/update-profile"), {{"nickname", "小禾"}, {"post_address", "1 Garden Road"}});
  Reply(Mine("/chinese/v1/progress/progress-new"), {{"scene_id", "7"}, {"game", "1"}});
  sendPicture("a.png");
  const std::string withoutEnding = sendPicture("a");

  const std::string close = "/chinese/v1/user/close?user_id=";
  EXPECT_EQ(Reply(close + neighbour, {{"a", "b"}})["err_code"], Value(401));
  EXPECT_EQ(Reply(Mine("/chinese/v1/user/profile"))["data"]["nickname"], Value("小禾"));
  EXPECT_EQ(Reply(close + std::to_string(id), {{"a", "b"}})["err_code"], Value(0));
  EXPECT_EQ(Reply(Mine("/chinese/v1/user/profile"))["err_code"], Value(401));
  const int64_t closed = id;
  // The deleted data is not even in those parts of the file that the database no longer uses.
  const std::string kept = folder.Get("data/server/server.db") + folder.Get("data/server/server.db-wal");
  for (const std::string& trace : {number, std::string("小禾"), std::string("Garden"), token, device})
    EXPECT_EQ(kept.find(trace), std::string::npos) << trace;
  EXPECT_EQ(client->Get(withoutEnding)->status, 404);
  EXPECT_EQ(client->Get(neighbours)->body, picture) << "the neighbour has sent the same picture";
  Login();
  EXPECT_NE(id, closed) << "whose progress may still lie on other devices";
  device = "neighbour";
  Login();
  EXPECT_EQ(Reply(Mine("/chinese/v1/user/close"), {{"a", "b"}})["err_code"], Value(0));
  EXPECT_TRUE(ListFolder(uploads).empty());
}

TEST_F(ServerTest, LoginsNeedACodeOrAKnownPartner) {
  Reply("/chinese/v1/user/send-captcha?mobile=13800000001");
  const Value family =
      Reply("/chinese/v1/user/login-by-mobile", {{"mobile", "13800000001"}, {"captcha", code}});
  Login();
  const std::pair<const char*, httplib::Params> attempts[] = {
      {"sns", {{"sns_type", "mobile"}, {"openid", "13800000001"}}},
      {"sns", {{"sns_type", "device"}, {"openid", "tablet"}}},
      {"sns", {{"sns_type", "qq"}}},
      {"quick-mobile", {{"token", ""}}},
      {"apple", {{"user_token", "somebody"}}},
      {"other-app", {{"mobile", "13800000001"}}},
      {"other-app", {{"mobile", "13800000002"}}},
  };
  device = "stranger";
  for (const auto& [road, form] : attempts)
    EXPECT_EQ(Reply(fmt::format("/chinese/v1/user/login-by-{}", road), form)["err_code"], Value(403)) << road;

  // A guest's account gets a phone number. Whoever logs in as a guest after the logout gets a new account.
  const int64_t guest = *Login()["user_id"].AsInt();
  Reply("/chinese/v1/user/send-captcha?mobile=13800000003");
  Reply("/chinese/v1/user/login-by-mobile", {{"mobile", "13800000003"}, {"captcha", code}});
  Reply("/centre/api/v1/user/send-sms?mobile=13800000004");
  EXPECT_EQ(Reply("/centre/api/v1/user/bind-mobile?mobile=13800000004&captcha=" + code)["err_code"],
            Value(401));
  EXPECT_EQ(Login()["user_id"], Value(guest));
  token.clear();
  EXPECT_EQ(Login()["mobile"], Value(""));
  EXPECT_NE(id, guest);
  EXPECT_NE(Value(id), family["data"]["user_id"]);
}

TEST_F(ServerTest, AnAccountCanBeUsedOnFiveDevices) {
  const auto logIn = [&](const char* name, std::string_view road, httplib::Params form) {
    device = name;
    token.clear();
    const Value user = Reply(fmt::format("/chinese/v1/user/login-by-{}", road), std::move(form))["data"];
    if (!user["user_token"].AsText()) return std::string("unknown");
    token = *user["user_token"].AsText();
    id = *user["user_id"].AsInt();
    return std::string(user["too_many_device"] == Value(1) ? "refused" : "in");
  };
  const auto byCode = [&](const char* name) {
    // Deletes the record of the last text message, as if the pause before the next one were over.
    EXPECT_TRUE(
        Database::Open(folder / "data/server/server.db")->Run("delete from texts where name like 'code:%'"));
    Reply("/chinese/v1/user/send-captcha?mobile=13812345678");
    return logIn(name, "mobile",
                 {{"mobile", "13812345678"}, {"captcha", code}, {"sns_type", "qq"}, {"openid", "family"}});
  };
  const auto byProvider = [&](const char* name) {
    return logIn(name, "sns", {{"sns_type", "qq"}, {"openid", "family"}});
  };
  const auto age = [&](const char* name, int days) {
    ASSERT_TRUE(
        Database::Open(folder / "data/server/server.db")
            ->Run(fmt::format("update logins set used = used - {} * 86400 where device = '{}'", days, name)));
  };
  for (const char* name : {"a", "b", "c", "d", "e"}) EXPECT_EQ(byCode(name), "in") << name;
  EXPECT_EQ(byProvider("f"), "refused");
  EXPECT_EQ(Reply(Mine("/chinese/v1/user/profile"))["err_code"], Value(401)) << "its token opens nothing";
  EXPECT_EQ(byProvider("a"), "in");
  EXPECT_EQ(byProvider("f"), "refused") << "still";

  EXPECT_EQ(byProvider("b"), "in");
  const auto logOut = [&](int secondsAgo) {
    const httplib::Headers sent{{"ts", std::to_string(time(nullptr) - secondsAgo)}};
    EXPECT_EQ(Reply(Mine("/chinese/v1/user/logout"), {{"token", token}}, sent)["err_code"], Value(0));
  };
  logOut(60);
  EXPECT_EQ(Reply(Mine("/chinese/v1/user/profile"))["err_code"], Value(0))
      << "a log-out that arrives late leaves the login that has followed it";
  age("b", -1);  // as if the clock had been a day fast at the login
  logOut(0);
  EXPECT_EQ(Reply(Mine("/chinese/v1/user/profile"))["err_code"], Value(401)) << "the old token went with it";
  EXPECT_EQ(byProvider("f"), "in") << "a log-out frees the place";

  age("d", 91);
  EXPECT_EQ(byProvider("g"), "in") << "a device that was not seen for 90 days leaves its place";
  age("c", 5);
  age("e", 4);
  EXPECT_EQ(byCode("h"), "in") << "a code takes the place of the device that was unused for longest";
  EXPECT_EQ(logIn("c", "other-app", {{"mobile", "13812345678"}}), "unknown");
  EXPECT_EQ(logIn("e", "other-app", {{"mobile", "13812345678"}}), "in");
  EXPECT_EQ(logIn("d", "other-app", {{"mobile", "13812345678"}}), "refused") << "it held no place";
}

TEST_F(ServerTest, ADeviceKeepsItsPartnerAccountWithoutAPhoneNumber) {
  const auto login = [&](const char* road, httplib::Params form) {
    return Reply(fmt::format("/chinese/v1/user/login-by-{}", road), std::move(form))["data"]["user_id"];
  };
  const Value carrier = login("quick-mobile", {{"token", "of the carrier"}});
  EXPECT_EQ(Login()["user_id"], carrier);
  const Value social = login("sns", {{"sns_type", "qq"}, {"openid", "somebody else"}});
  EXPECT_NE(social, carrier);
  device = "second";
  EXPECT_EQ(login("sns", {{"sns_type", "qq"}, {"openid", "somebody else"}}), social);
  EXPECT_EQ(Login()["user_id"], social);

  // Some tablets have a login of their manufacturer, which leads to one account for all back ends. The pinyin
  // back end calls this manufacturer "kdv", the others "corbalent".
  const Value partner = login("sns", {{"sns_type", "corbalent"}, {"openid", "child"}});
  const Value pinyin = Reply("/pinyin/v1/user/login-by-sns", {{"type", "kdv"}, {"openid", "child"}});
  EXPECT_EQ(*pinyin["data"]["user_id"].AsInt() / 10, *partner.AsInt() / 10);
}

TEST_F(ServerTest, ReplacesADamagedDatabase) {
  Login();
  server.reset();
  folder.Put("data/server/server.db", "damaged");
  Restart();
  ASSERT_TRUE(server);
  EXPECT_EQ(Login()["new_user"], Value(1));
  EXPECT_EQ(folder.Get("data/server/server.db.damaged"), "damaged");
}

TEST_F(ServerTest, OnlyOneServerCanUseADataFolder) {
  const auto second = StartServer({.dataFolder = folder / "data/server"});
  ASSERT_FALSE(second);
  EXPECT_NE(second.error().detail.find("in use by another program"), std::string::npos);
}

TEST_F(ServerTest, UpgradesOldDatabasesAndKeepsTheirAccounts) {
  Login();
  server.reset();
  const std::string file = folder / "data/server/server.db";
  for (const char* step :
       {"pragma user_version = 0", "drop index identities_of", "alter table logins drop used"})
    ASSERT_TRUE(Database::Open(file)->Run(step)) << step;
  Restart();
  EXPECT_EQ(Login()["new_user"], Value(0));
  EXPECT_EQ((*Database::Open(file)->Query("pragma user_version"))[0]["user_version"], Value(5));
}

// Every endpoint gets values of the wrong type and size, twice: the second time it also has to read what it
// has stored.
TEST_F(ServerTest, SurvivesWrongTypesAndSizes) {
  SetLogLevel(LogKind::Exception);
  Login();
  Reply("/math/v1/progress/progress-detail", {{"data", R"([{"scene_id":1,"name":"a","finish_num":1}])"}});
  EXPECT_EQ(Reply("/math/v1/progress/progress-statistics")["data"][size_t{0}]["total_num"], Value(0));
  const std::string rows =
      R"([1, [], {}, {"scene_id":[1], "name":{}, "word_id":"a", "num":9223372036854775807},
      {"scene_id":2, "word_id":2, "name":"a", "finish_num":1e300, "total_num":"a", "status":[], "mark":{}}])";
  for (const std::string& value :
       {rows, std::string("9223372036854775807"), std::string("-1"), std::string("\xff")})
    for (int pass = 0; pass < 2; ++pass)
      for (const server::Endpoint& endpoint : server::Endpoints()) {
        if (endpoint.method != (pass ? 'G' : 'P')) continue;
        httplib::Params values;
        for (const char* name :
             {"data", "data[]", "data[0][result]", "scene_id", "word_id", "item_id", "medal_id", "type",
              "number", "quantity", "nickname", "age", "avatar", "keyword", "mobile", "policy"})
          values.emplace(name, value);
        const auto place = std::ranges::find_if(server::BackEndPlaces(),
                                                [&](auto& p) { return p.backEnd & endpoint.backEnds; });
        std::string path = fmt::format("{}{}?a=1", place->base, endpoint.path);
        if (pass)
          for (auto& [name, text] : std::exchange(values, {}))
            if (!name.starts_with("data")) path += "&" + name + "=" + EscapeUrl(text.substr(0, 19));
        EXPECT_TRUE(Reply(path, values).AsRecord()) << path;
      }
  SetLogLevel(LogKind::Info);
  EXPECT_EQ(Login()["credit"], Value(INT32_MAX)) << "neither negative nor lost";
}

TEST_F(ServerTest, ServesOnlyBuiltInWebPages) {
  folder.Put("content/h5/page.htm", "page");
  folder.Put("content/characters.json", "[]");
  EXPECT_EQ(client->Get("/h5/shizi/page.htm")->body, "page");
  EXPECT_EQ(client->Get("/h5/../characters.json")->status, 404);

  const auto upload = [&] {
    return Send("/chinese/admin-api/v1/server/upload?package_id=1", {{"data", "<script>", "x.htm", ""}});
  };
  EXPECT_EQ(upload()["err_code"], Value(401));
  Login();
  const std::string address = *upload()["data"].AsText();
  EXPECT_EQ(Ask(address.substr(server->Address().size()))->get_header_value("Content-Type"),
            "application/octet-stream");
}

TEST_F(ServerTest, AsksForARealNameOnce) {
  Restart([](ServerSetup& setup) { setup.askIdentity = true; });
  Reply("/chinese/v1/user/send-captcha?mobile=13812345678");
  httplib::Params form{{"mobile", "13812345678"}, {"captcha", code}, {"real_verify_ver", "1"}};
  EXPECT_EQ(Reply("/chinese/v1/user/login-by-mobile", form)["data"]["need_real_verify"], Value(1));
  form.emplace("name", "张三");
  auto wrong = form, right = form;
  wrong.emplace("id_card", "110105194912310021");
  right.emplace("id_card", "11010519491231002X");
  EXPECT_EQ(Reply("/chinese/v1/user/login-by-mobile", wrong)["err_code"], Value(422));
  EXPECT_EQ(Reply("/chinese/v1/user/login-by-mobile", right)["data"]["real_verify"], Value(1));
}

TEST_F(ServerTest, FailsOnDemandInTests) {
  const std::string path = "/chinese/v1/server/setting";
  const auto begin = std::chrono::steady_clock::now();
  server->Fail(ServerFailure::Late, "setting", 1, 0.2);
  EXPECT_EQ(Reply(path)["err_code"], Value(0));
  EXPECT_GE(std::chrono::steady_clock::now() - begin, std::chrono::milliseconds(200));
  server->Fail(ServerFailure::CutOff, "setting");
  EXPECT_FALSE(Ask(path));
  server->Fail(ServerFailure::WrongBytes, "setting");
  EXPECT_EQ(Reply(path), Value("no JSON"));
  server->Fail(ServerFailure::ErrorPage, "setting");
  EXPECT_EQ(Ask(path)->status, 500);
  server->Fail(ServerFailure::WrongSignature, "setting");
  EXPECT_EQ(Reply(path)["err_code"], Value(403));
  EXPECT_EQ(Reply(path)["err_code"], Value(0)) << "each failed once";

  // A client that trusts only the certificate that the server had at its start.
  const auto trusted = [&, der = server->CertificateDer()] {
    auto* bytes = reinterpret_cast<const unsigned char*>(der.data());
    X509* certificate = d2i_X509(nullptr, &bytes, static_cast<long>(der.size()));
    X509_STORE* authorities = X509_STORE_new();
    X509_STORE_add_cert(authorities, certificate);
    X509_free(certificate);
    httplib::SSLClient client("127.0.0.1", server->Port());
    client.set_ca_cert_store(authorities);
    return bool(client.Get("/h5/none.htm"));
  };
  EXPECT_TRUE(trusted());
  for (const auto failure : {ServerFailure::ExpiredCertificate, ServerFailure::OtherCertificate}) {
    server->Fail(failure);
    EXPECT_FALSE(trusted());
  }
  server->Fail(ServerFailure::None);
  EXPECT_TRUE(trusted());
}

TEST_F(ServerTest, AnswersUnknownPathsWith404AndLogsThem) {
  DeliverLog();  // removes the log lines of earlier tests
  std::vector<std::string> lines;
  const int listener = SetLogListener([&](const LogLine& line) { lines.push_back(line.text); });
  const auto answer = Ask("/chinese/v1/new/thing?mobile=13812345678");
  DeliverLog();
  ClearLogListener(listener);
  EXPECT_EQ(answer->status, 404);
  ASSERT_EQ(lines.size(), 1u);
  EXPECT_NE(lines[0].find("/chinese/v1/new/thing"), std::string::npos);
  EXPECT_EQ(lines[0].find("138"), std::string::npos);
}

}  // namespace
}  // namespace sprout
