// Limits that keep one client from slowing down the server for others.
#include <netinet/in.h>
#include <poll.h>
#include <sys/resource.h>

#include "engine/core/Log.h"
#include "engine/files/Database.h"
#include "server/Limits.h"
#include "tests/Waiting.h"
#include "tests/server/ServerTest.h"

namespace sprout {
namespace {

class LimitsTest : public ServerTest {
 protected:
  // This process has both ends of each connection, so it needs more than the usual 1,024 files.
  LimitsTest() {
    rlimit files{};
    getrlimit(RLIMIT_NOFILE, &files);
    files.rlim_cur = std::min<rlim_t>(files.rlim_max, server::OpenFiles);
    setrlimit(RLIMIT_NOFILE, &files);
  }
  int Connect() {
    const int made = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in place{.sin_family = AF_INET, .sin_port = htons(static_cast<uint16_t>(server->Port()))};
    place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    EXPECT_EQ(connect(made, reinterpret_cast<sockaddr*>(&place), sizeof place), 0);
    opened.push_back(made);
    return made;
  }
  // Opens a connection, sends the beginning of a request, and stops.
  int Stall() {
    const int made = Connect();
    EXPECT_EQ(send(made, "\x16\x03\x01\x3f\xff", 5, 0), 5);
    return made;
  }
  void TearDown() override {
    for (int socket : opened) close(socket);
  }
  void Put(const std::string& sql) {
    ASSERT_TRUE(Database::Open(folder / "data/server/server.db")->Run(sql));
  }
  // Tests of the limits for a day would fail if the server's day, which ends at midnight UTC, ended
  // meanwhile.
  static bool DayIsEnding() { return time(nullptr) % 86400 >= 86400 - 30; }
  std::vector<int> opened;
};

TEST_F(LimitsTest, SlowClientsBlockOnlyTheirOwnAddress) {
  for (int i = 0; i < 300; ++i) Stall();
  client->set_interface("127.0.0.2");
  EXPECT_EQ(Reply("/chinese/v1/server/setting")["err_code"], Value(0));

  // Sending a single byte now and then does not keep a connection open, either.
  Restart([](ServerSetup& setup) { setup.patience = 0.2; });
  pollfd slow{Stall(), POLLIN, 0};
  int sent = 0;
  while (sent < 500 && !poll(&slow, 1, 10)) sent += static_cast<int>(send(slow.fd, "a", 1, MSG_NOSIGNAL));
  EXPECT_LT(sent, 500);
}

// A client can renew the keys of its TLS connection again and again without ever sending a request.
TEST_F(LimitsTest, ClientsThatOnlyRenewTheirKeysDoNotBlockOthers) {
  const std::unique_ptr<SSL_CTX, decltype(&SSL_CTX_free)> context(SSL_CTX_new(TLS_client_method()),
                                                                  SSL_CTX_free);
  std::atomic<int> renewed = 0;
  std::vector<std::thread> renewers;
  const auto begin = std::chrono::steady_clock::now();
  for (int i = 0; i < 4; ++i)
    renewers.emplace_back([&, socket = Connect()] {
      const std::unique_ptr<SSL, decltype(&SSL_free)> ssl(SSL_new(context.get()), SSL_free);
      SSL_set_fd(ssl.get(), socket);
      EXPECT_EQ(SSL_connect(ssl.get()), 1);
      while (std::chrono::steady_clock::now() < begin + 4s &&
             SSL_key_update(ssl.get(), SSL_KEY_UPDATE_NOT_REQUESTED) && SSL_do_handshake(ssl.get()) == 1)
        ++renewed;
    });
  EXPECT_TRUE(Await([&] { return renewed > 1000; }));
  EXPECT_EQ(Reply("/chinese/v1/server/setting")["err_code"], Value(0));
  EXPECT_LT(std::chrono::steady_clock::now() - begin, 3s);
  for (std::thread& each : renewers) each.join();
}

// Slow downloads from only nine addresses used to occupy all threads of the server.
TEST_F(LimitsTest, SlowDownloadsAreCompletedAndDoNotBlockOthers) {
  const std::string film(1 << 20, 'f');
  folder.Put("content/h5/film.htm", film);
  std::mutex mutex;
  std::condition_variable goOn;
  bool isFast = false;
  std::atomic<int> begun = 0, complete = 0;
  std::vector<std::thread> slow;
  for (int i = 0; i < 300; ++i)
    slow.emplace_back([&] {
      auto taker = PatientClient(server->Port());
      taker->set_socket_options([](int socket) {
        const int small = 32 << 10;
        setsockopt(socket, SOL_SOCKET, SO_RCVBUF, &small, sizeof small);
      });
      size_t taken = 0;
      (void)taker->Get("/h5/film.htm", [&](const char*, size_t size) {
        if (!taken) ++begun;
        taken += size;
        std::unique_lock hold(mutex);
        goOn.wait(hold, [&] { return isFast; });
        return true;
      });
      complete += taken == film.size();
    });
  EXPECT_TRUE(Await([&] { return begun == std::ssize(slow); }));
  const auto asked = std::chrono::steady_clock::now();
  EXPECT_EQ(Reply("/chinese/v1/server/setting")["err_code"], Value(0));
  EXPECT_LT(std::chrono::steady_clock::now() - asked, 1s);
  {
    std::lock_guard hold(mutex);
    isFast = true;
  }
  goOn.notify_all();
  for (std::thread& each : slow) each.join();
  EXPECT_EQ(complete, std::ssize(slow));
}

TEST_F(LimitsTest, APrivateServerAnswersOnlyItsApplication) {
  Restart([](ServerSetup& setup) { setup.isPrivate = true; });
  const std::string address = server->Address(), begin = "https://application:";
  ASSERT_TRUE(address.starts_with(begin)) << address;
  const std::string password = address.substr(begin.size(), address.find('@') - begin.size());
  EXPECT_GE(password.size(), 32u);

  const auto login = [&] { return Reply("/chinese/v1/user/login-by-guest", {{"device_id", device}}); };
  EXPECT_EQ(login(), Value("no JSON"));
  client->set_basic_auth("application", password + "0");
  EXPECT_EQ(login(), Value("no JSON"));
  for (int i = 0; i < 1000; ++i) Stall();  // other clients cannot use up the application's connections
  client->stop();
  client->set_basic_auth("application", password);
  EXPECT_EQ(login()["err_code"], Value(0));
  Restart([](ServerSetup& setup) { setup.isPrivate = true; });
  EXPECT_NE(server->Address(), address);
}

TEST_F(LimitsTest, StopsAtOnceDespiteWaitingRequests) {
  Login("/pinyin/");
  const std::string path = "/pinyin/v1/train/save?user_token=" + token;
  const httplib::Headers headers{{"ts", std::to_string(time(nullptr))},
                                 {"app-sign", SignatureOf(path, "salt of literacy")},
                                 {"channel-id", "3"}};
  std::string rows = "data=[0";  // the server needs at least a tenth of a second for this request
  while (rows.size() < 1'000'000) rows += ",[]";
  std::atomic<int> answers = 0;
  std::vector<std::thread> senders;
  for (int i = 0; i < 100; ++i)
    senders.emplace_back([&, port = server->Port()] {
      auto sender = PatientClient(port);
      answers += bool(sender->Post(path, headers, rows + "]", "application/x-www-form-urlencoded"));
    });
  EXPECT_TRUE(Await([&] { return answers > 0; }));
  const auto first = std::chrono::steady_clock::now();
  EXPECT_TRUE(Await([&] { return answers > 2; }));
  EXPECT_LT(answers, 50) << "or too few requests would be waiting when the server ends";
  const auto end = std::chrono::steady_clock::now();
  server.reset();
  // On a slow machine, the server's end takes longer, too. But answering the waiting requests would take much
  // longer than answering ten.
  EXPECT_LT(std::chrono::steady_clock::now() - end, 5s + 5 * (end - first));
  for (std::thread& sender : senders) sender.join();
}

TEST_F(LimitsTest, RefusesRequestsThatAreTooLarge) {
  // The server refuses a request either with a status or by closing the connection.
  const auto isRefused = [](const httplib::Result& answer) { return !answer || answer->status >= 400; };
  const char* form = "application/x-www-form-urlencoded";
  Login();
  const std::string storage = "/storage/?user_token=" + token;
  EXPECT_FALSE(isRefused(client->Post(storage, std::string(1000, '&'), form)));
  EXPECT_TRUE(isRefused(client->Post(storage, std::string(100'000, '&'), form)));
  EXPECT_TRUE(isRefused(client->Post(storage, std::string(2 << 20, 'a'), form)));
  const auto upload = [&](size_t size) {
    return client->Post(storage, {},
                        httplib::MultipartFormDataItems{{"file", std::string(size, 'a'), "a.wav", ""}});
  };
  EXPECT_FALSE(isRefused(upload(3 << 20)));

  int pieces = 0;
  const auto endless = [&, piece = std::string(1 << 20, 'a')](size_t, httplib::DataSink& sink) {
    return ++pieces < 200 && sink.write(piece.data(), piece.size());
  };
  EXPECT_TRUE(isRefused(client->Post(storage, endless, "a/b")));
  EXPECT_LT(pieces, 100);

  httplib::Headers many;
  for (int i = 0; i < 200; ++i) many.emplace(std::to_string(i), std::string(4000, 'a'));
  EXPECT_TRUE(isRefused(client->Get("/store/lookup", many)));
  client->set_compress(true);
  EXPECT_TRUE(isRefused(client->Post(storage, std::string(1000, 'a'), "text/plain")));
  client->set_compress(false);

  // A list cannot grow beyond its limit in small steps, either.
  Login();
  int kept = 0;
  for (char c = 'a'; c < 'k'; ++c)
    kept += Reply("/pinyin/v1/train/save",
                  {{"data", "[{\"a\":\"" + std::string(500'000, c) + "\"}]"}})["err_code"] == Value(0);
  EXPECT_EQ(kept, 2);
}

// Requests that are larger than a form are accepted only if their headers show that the sender may upload
// files.
TEST_F(LimitsTest, AcceptsUploadsOnlyWithAValidLogin) {
  Login();
  const std::string own = token;
  struct {
    const char *about, *path;
    std::string token, salt;
    bool isTaken;
  } cases[] = {{"an avatar", "/chinese/v1/user/update-avatar", own, "salt of literacy", true},
               {"nobody's login", "/chinese/v1/user/update-avatar", "", "salt of literacy", false},
               {"a wrong signature", "/chinese/v1/user/update-avatar", own, "guessed", false},
               {"no place for files", "/chinese/v1/user/update-profile", own, "salt of literacy", false},
               {"an unknown path", "/chinese/x", own, "salt of literacy", false},
               {"a path of no back end", "/x", own, "salt of literacy", false}};
  for (const auto& [about, path, token, salt, isTaken] : cases) {
    const httplib::Headers headers{{"ts", std::to_string(time(nullptr))},
                                   {"app-sign", SignatureOf(path, salt)},
                                   {"channel-id", "3"},
                                   {"user-token", token}};
    const auto answer = client->Post(
        path, headers, httplib::MultipartFormDataItems{{"data", std::string(2 << 20, 'a'), "a.png", ""}});
    EXPECT_EQ(answer && answer->status == 200, isTaken) << about;
  }
}

TEST_F(LimitsTest, LimitsLoginCodesAndWrongGuessesPerDay) {
  if (DayIsEnding()) GTEST_SKIP();
  const auto send = [&](int64_t mobile) {
    // Deletes the record of the last text message, as if the pause before the next one were over.
    EXPECT_TRUE(
        Database::Open(folder / "data/server/server.db")->Run("delete from texts where name like 'code:%'"));
    return Reply(fmt::format("/chinese/v1/user/send-captcha?mobile={}", mobile))["err_code"] == Value(0);
  };
  const auto login = [&](const std::string& captcha) {
    return Reply("/chinese/v1/user/login-by-mobile",
                 {{"mobile", "13800000000"}, {"captcha", captcha}})["err_code"];
  };
  ASSERT_TRUE(send(13800000000));
  ASSERT_EQ(login(code), Value(0));
  device = "stranger";
  for (int round = 0; round < 2; ++round) {
    ASSERT_TRUE(send(13800000000));
    for (int guess = 0; guess < 5; ++guess) EXPECT_EQ(login("wrong"), Value(422));
  }
  ASSERT_TRUE(send(13800000000));
  EXPECT_EQ(login(code), Value(429));
  const auto moveTo = [&](const char* address) {
    client->stop();  // closes the connection, so that the next request comes from the new address
    client->set_interface(address);
  };
  moveTo("127.0.0.2");
  device = "new tablet";
  EXPECT_EQ(login("wrong"), Value(422)) << "another address has guesses left";
  moveTo("127.0.0.1");
  device = "tablet";
  EXPECT_EQ(login(code), Value(0)) << "strangers do not use up the owner's guesses";

  device = "stranger";
  int sent = 4;
  for (int i = 0; i < 20; ++i) sent += send(13800000000);
  EXPECT_EQ(sent, 10) << "to one number";
  device = "tablet";
  EXPECT_TRUE(send(13800000000)) << "but the owner still gets one";
  device = "stranger";
  for (int i = 1; i < 250; ++i) sent += send(13800000000 + i);
  EXPECT_EQ(sent, 200) << "for one address";
  moveTo("127.0.0.2");
  for (int i = 250; i < 260; ++i) sent += send(13800000000 + i);
  EXPECT_EQ(sent, 1 + 200) << "for one device, and the tablet's first one";
}

TEST_F(LimitsTest, LimitsUploads) {
  if (DayIsEnding()) GTEST_SKIP();
  const std::string today = std::to_string(time(nullptr) / 86400);
  const auto used = [&](const std::string& what, int64_t count) {
    return fmt::format(
        R"(insert or replace into texts values('{} from 127.0.0.1', '{{"day":{},"count":{}}}'))", what, today,
        count);
  };
  Login();
  auto upload = [&, number = 0]() mutable {
    return Send(Mine("/chinese/admin-api/v1/server/upload") + "&package_id=1",
                {{"data", std::to_string(++number), "a.zip", ""}})["err_code"] == Value(0);
  };
  EXPECT_TRUE(upload());
  Put(used("uploads", int64_t(2) << 30));
  EXPECT_FALSE(upload()) << "of one address in a day";
  Put(used("uploads", 0));
  EXPECT_TRUE(upload());
  Put(fmt::format(R"(insert into lists values({}, 'uploads', 'a', '{{"size":{}}}', 0))", id / 10, 256 << 20));
  EXPECT_FALSE(upload()) << "of one account";
}

TEST_F(LimitsTest, ForgetsPhoneNumbersAndAddressesAfterADay) {
  if (DayIsEnding()) GTEST_SKIP();
  const auto textsAfterRestart = [&] {
    Restart();
    Reply("/chinese/v1/server/setting");
    return Database::Open(folder / "data/server/server.db")
        ->Query("select name from texts where name like '%13800000000%' or name like '%127.0.0.1%'")
        ->size();
  };
  Login();
  Reply("/chinese/v1/user/send-captcha?mobile=13800000000");
  Reply("/chinese/v1/user/login-by-mobile", {{"mobile", "13800000000"}, {"captcha", "wrong"}});
  EXPECT_EQ(textsAfterRestart(), 8u) << "the code, four daily counters and three rate limits";
  Put(fmt::format(
      "update texts set value = json_replace(value, '$.at', {}, '$.day', {}) where value like '{{%'",
      time(nullptr) - 86401, time(nullptr) / 86400 - 1));
  Put("insert into texts values('file a.png', '{flower}.png')");  // texts that aren't JSON stay
  EXPECT_EQ(textsAfterRestart(), 0u);
}

TEST_F(LimitsTest, SlowsAnAddressDownInsteadOfBlockingIt) {
  const auto leave = [&](const std::string& what, int64_t seconds) {
    Put(fmt::format(R"(insert or replace into texts values('{} from 127.0.0.1', '{{"at":{}}}'))", what,
                    time(nullptr) - seconds));
  };
  auto begin = [&, number = 0]() mutable {
    return Reply("/chinese/v1/user/login-by-guest", {{"device_id", std::to_string(++number)}})["err_code"];
  };
  leave("accounts", 25);
  for (const int expected : {0, 0, 429}) EXPECT_EQ(begin(), Value(expected));
  leave("accounts", 10);
  EXPECT_EQ(begin(), Value(0));

  // Wrong verification codes from one network address are counted together, even if they are for different
  // phone numbers.
  const auto guess = [&](int64_t mobile, const std::string& captcha) {
    return Reply("/chinese/v1/user/login-by-mobile",
                 {{"mobile", std::to_string(mobile)}, {"captcha", captcha}})["err_code"];
  };
  const auto send = [&](int64_t mobile) {
    Reply(fmt::format("/chinese/v1/user/send-captcha?mobile={}", mobile));
  };
  send(13800000000);
  ASSERT_EQ(guess(13800000000, code), Value(0));
  device = "stranger";
  for (int64_t mobile = 13800000001; mobile <= 13800000006; ++mobile) {
    send(mobile);
    for (int i = 0; i < 5; ++i) EXPECT_EQ(guess(mobile, "wrong"), Value(422));
  }
  send(13800000007);
  EXPECT_EQ(guess(13800000007, code), Value(429));
  leave("wrong codes", 60);
  EXPECT_EQ(guess(13800000007, "wrong"), Value(422));
  EXPECT_EQ(guess(13800000007, code), Value(429)) << "one in a minute";
  device = "tablet";
  send(13800000000);
  EXPECT_EQ(guess(13800000000, code), Value(0)) << "but a device of the number goes on";
}

TEST_F(LimitsTest, GuestsCannotFillTheLastMegabytesOfTheDisk) {
  const auto save = [&](int level, int stars) {
    return Reply(Mine("/chinese/v1/progress/progress-new"),
                 {{"scene_id", std::to_string(level)}, {"star", std::to_string(stars)}})["err_code"];
  };
  device = "forgotten";
  const Value forgotten = Login()["user_id"];
  device = "guest";
  const Value guest = Login()["user_id"];
  EXPECT_EQ(save(1, 1), Value(0));
  Put("update accounts set created = 1");
  Put("update logins set used = 1");
  Restart([](ServerSetup& setup) {
    setup.loopback = false;
    setup.keptFromGuests = INT64_MAX;
  });
  EXPECT_EQ(Login()["user_id"], guest) << "has a result";
  EXPECT_EQ(save(1, 3), Value(0));
  EXPECT_EQ(save(2, 1), Value(500));
  Reply("/chinese/v1/user/send-captcha?mobile=13800000000");
  Reply("/chinese/v1/user/login-by-mobile", {{"mobile", "13800000000"}, {"captcha", code}});
  EXPECT_EQ(save(2, 1), Value(0)) << "the same child, with a number";
  device = "forgotten";
  token.clear();
  EXPECT_NE(Login()["user_id"], forgotten);
}

// The request has arrived completely, so its coins count, although the client no longer waits for the answer.
TEST_F(LimitsTest, CountsResultsOfClientsThatDisconnected) {
  Login();
  server->Fail(ServerFailure::Late, "credit/add", 1, 60);
  client->set_read_timeout(0, 50'000);
  EXPECT_FALSE(Ask(Mine("/chinese/v1/credit/add-number") + "&number=5"));
  client->set_read_timeout(60);
  server->Fail(ServerFailure::None);
  const auto coins = [&] { return Reply(Mine("/chinese/v1/user/profile"))["data"]["credit"]; };
  for (int i = 0; i < 1000 && coins() != Value(5); ++i) std::this_thread::yield();
  EXPECT_EQ(coins(), Value(5));
}

TEST_F(LimitsTest, StoresNothingAboutARefusedDevice) {
  const auto login = [&] {
    return Reply("/chinese/v1/user/login-by-sns", {{"sns_type", "qq"}, {"openid", "child"}})["data"];
  };
  const Value child = login()["user_id"];
  Put("with recursive numbers(i) as (select 1 union all select i + 1 from numbers where i < 100) "
      "insert into logins select i, account, i, used from logins, numbers");
  device = "one too many";
  EXPECT_EQ(login()["too_many_device"], Value(1));
  EXPECT_NE(Login()["user_id"], child);
}

TEST_F(LimitsTest, RefusesInvalidValues) {
  Login("/pinyin/");
  const std::string user = std::to_string(id);
  std::string many = "[1";
  for (int i = 0; i < 10'000; ++i) many += ",1";
  const std::string mark(101, 'a');
  struct {
    const char *about, *path;
    httplib::Params form;
    int expected;
  } cases[] = {
      {"a long mark", "/chinese/v1/credit/batch", {{"data", R"([{"num":1,"mark":")" + mark + "\"}]"}}, 422},
      {"many rows", "/chinese/v1/progress/batch-progress", {{"data", many + "]"}}, 422},
      {"nobody", "/pinyin/v1/relation/follow?follow_user_id=990002", {}, 404},
  };
  for (const auto& [about, path, form, expected] : cases)
    EXPECT_EQ(Reply(path, form)["err_code"], Value(expected)) << about;
  const auto visit = [&](const std::string& account, const char* app) {
    return Reply(fmt::format("/centre/api/v1/first-bootstrap/add?user_id={}&app={}", account, app))["data"];
  };
  EXPECT_EQ(visit(user, "shizi"), Value(1));
  EXPECT_EQ(visit(user, "anything"), Value(0));
  EXPECT_EQ(visit("990001", "shizi"), Value(0));
  token.clear();
  Reply("/chinese/v1/announcement/read?read_count=99");
  EXPECT_EQ(Reply("/chinese/v1/announcement/get")["data"]["count"], Value(0))
      << "for everybody without a login";
}

TEST_F(LimitsTest, LogsTextsFromClientsOnOneShortLine) {
  DeliverLog();  // removes the log lines of earlier tests
  std::vector<std::string> lines;
  const int listener = SetLogListener([&](const LogLine& line) { lines.push_back(line.text); });
  Ask("/x%0Amessage%20for%2013800000000:%1B[2J", {{"a", "b"}});
  Ask("/chinese/" + std::string(250, 'a'));
  for (int i = 0; i < 500; ++i) client->Get("/x");
  DeliverLog();
  ClearLogListener(listener);
  ASSERT_GE(lines.size(), 200u);
  EXPECT_LE(lines.size(), 402u) << "of two minutes at most";
  EXPECT_NE(lines[0].find("/x%0Amessage for 13800000000:%1B[2J"), std::string::npos) << lines[0];
  EXPECT_LT(lines[1].size(), 250u);
}

}  // namespace
}  // namespace sprout
