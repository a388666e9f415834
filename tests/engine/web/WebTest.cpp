/*
 * Runs web requests against small local servers and compares what the server saw with what the
 * caller got back. A test sends a request with Ask, which returns the reply, or with Send, which
 * hands it to a callback while the test waits in Await. The cases cover the form of requests,
 * failures, streaming at the receiver's pace, trust in certificates, leaks, and turning replies
 * into pictures and sounds. The network switch and the domain routes outlive a single request, so
 * the tests that change them also put them back.
 */
#include "engine/web/Web.h"

#include <gtest/gtest.h>
#include <malloc.h>

#include <atomic>
#include <filesystem>
#include <set>

#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"
#include "engine/web/Download.h"
#include "tests/TestFolder.h"
#include "tests/TestServer.h"

namespace sprout {
namespace {
// The count includes the descriptor that lists the folder. That does no harm as long as two counts
// are compared with each other.
int OpenFiles() { return int(std::distance(std::filesystem::directory_iterator("/proc/self/fd"), {})); }
}  // namespace

TEST(Web, SendsFormsFilesAndHeadersInTheirOrder) {
  std::string seen;
  HttpServer server;
  auto echo = [&](const httplib::Request& request, httplib::Response& response) {
    seen = request.method + " " + request.body;
    for (auto& [name, part] : request.files)
      seen += fmt::format("[{}|{}|{}|{}]", name, part.filename, part.content_type, part.content);
    // X-Evil is looked up to show that no such header arrives. The precision .33 cuts a multipart
    // type right after "boundary=---", before the part that varies, and exactly fits
    // application/x-www-form-urlencoded.
    for (const char* name : {"Content-Type", "X-A", "X-B", "X-Evil"})
      for (auto [header, end] = request.headers.equal_range(name); header != end; ++header)
        seen += fmt::format("\n{}={:.33}", name, header->second);
    response.set_header("X-Kind", "echo");
  };
  server.Get("/echo", echo);
  server.Post("/echo", echo);
  server.Put("/echo", echo);
  server.Get("/away", [](auto&, auto& response) { response.set_redirect("/echo"); });
  server.Get("/text", [](auto&, auto& response) { response.set_content("text", "text/plain"); });
  server.Start();

  const std::string url = server / "echo";
  // The redirect is followed, and the header is found although its case differs.
  EXPECT_EQ(Ask({.url = server / "away"}).Header("x-kind"), "echo");
  EXPECT_EQ(seen, "GET ");
  // The body arrives unpacked, while the header still tells how it was sent.
  const WebReply compressed = Ask({.url = server / "text"});
  EXPECT_EQ(compressed.Header("Content-Encoding"), "gzip");
  EXPECT_EQ(compressed.body, "text");
  // Repeated names stay separate and in order, an empty value keeps its "=", and a space becomes
  // %20, not "+".
  Ask({.url = url, .form = {{"data[]", "认 &="}, {"a", ""}, {"data[]", "2"}}});
  EXPECT_EQ(
      seen,
      "POST data%5B%5D=%E8%AE%A4%20%26%3D&a=&data%5B%5D=2\nContent-Type=application/x-www-form-urlencoded");
  // Header names are compared without regard to case, so "new" replaces "old" and text/x replaces
  // the default type. The line break in X-B becomes two spaces; otherwise its value would start a
  // header of its own.
  Ask({.url = url,
       .method = "PUT",
       .headers = {{"X-A", "old"}, {"X-B", "b\r\nX-Evil: 1"}, {"content-type", "text/x"}, {"x-a", "new"}},
       .body = std::string("a\0b", 3)});
  EXPECT_EQ(seen, std::string("PUT a\0b", 7) + "\nContent-Type=text/x\nX-A=new\nX-B=b  X-Evil: 1");
  Ask({.url = url,
       .form = {{"id", "7"}},
       .files = {{"file", "我.wav", "audio/wave", std::string("R\0F", 3)}}});
  // The length 42 is needed because of the zero byte, and 我 counts as three bytes. The server
  // keeps the parts in a multimap sorted by name, so this text does not show the order in which
  // they were sent.
  EXPECT_EQ(seen, std::string("POST [file|我.wav|audio/wave|R\0F][id|||7]", 42) +
                      "\nContent-Type=multipart/form-data; boundary=---");
}

TEST(Web, EveryRequestGetsExactlyOneAnswer) {
  TestFolder folder;
  folder.Put("两 a%20b.txt", "text");
  std::atomic<bool> over = false;
  HttpServer server;
  auto slow = [&](const httplib::Request&, httplib::Response& response) {
    // Promises 100 bytes, delivers 10 and then blocks, so a request for it can end only by a
    // limit, a cut or the end of the test.
    response.set_content_provider(100, "text/plain", [&](size_t offset, size_t, httplib::DataSink& sink) {
      if (offset == 0) sink.write("0123456789", 10);
      while (!over) std::this_thread::sleep_for(5ms);
      return false;
    });
  };
  server.Get("/good", [](auto&, auto& response) { response.set_content("good", "text/plain"); });
  server.Get("/endless", [](auto&, auto& response) {
    response.set_chunked_content_provider("text/plain", [](size_t, httplib::DataSink& sink) {
      return sink.write(std::string(1 << 20, ' ').data(), 1 << 20);
    });
  });
  server.Get("/broken", [](auto&, auto& response) { response.status = 500; });
  server.Get("/slow", slow);
  server.Get("/cut", [](auto&, auto& response) {
    response.set_content_provider(100, "text/plain", [](size_t, size_t, httplib::DataSink& sink) {
      sink.write("01234", 5);
      return false;
    });
  });
  server.Start();

  struct Case {
    const char* what;
    WebRequest request;
    int status;
    bool whole;  // whether the reply must arrive without a connection error
    std::string body;
  };
  // A status of 0 means that no server answered. Once a status has arrived it stays 200 even if
  // the transfer fails later, and the bytes received so far are kept, except for the endless
  // reply. A file's literal name is tried as it stands, "%20" included, while the escaped form is
  // decoded once: %2520 becomes %20. A missing file is a complete 404 reply, not a connection
  // error.
  for (auto& [what, request, status, whole, body] : std::vector<Case>{
           {"good", {.url = server / "good"}, 200, true, "good"},
           {"server's error", {.url = server / "broken"}, 500, true, ""},
           {"nobody there", {.url = "http://127.0.0.1:1/"}, 0, false, ""},
           {"no address", {.url = "what is this"}, 0, false, ""},
           {"other scheme", {.url = "ftp://127.0.0.1/x"}, 0, false, ""},
           {"time-out", {.url = server / "slow", .timeout = 0.1}, 200, false, "0123456789"},
           {"stall", {.url = server / "slow", .stallLimit = 0.1}, 200, false, "0123456789"},
           {"without end", {.url = server / "endless"}, 200, false, ""},
           {"cut off", {.url = server / "cut"}, 200, false, "01234"},
           {"file", {.url = "file://" + folder / "两 a%20b.txt"}, 200, true, "text"},
           {"escaped file", {.url = "file://" + folder / "%E4%B8%A4%20a%2520b.txt"}, 200, true, "text"},
           {"path", {.url = folder / "两 a%20b.txt"}, 200, true, "text"},
           {"missing file", {.url = "file://" + folder / "none"}, 404, true, ""},
       }) {
    std::vector<WebReply> replies;
    Send(request, [&](WebReply reply) {
      replies.push_back(reply);
      // The reply is stored before the exception, so a second answer caused by the exception would
      // show up in the count below.
      throw std::runtime_error("an answer that throws");
    });
    EXPECT_TRUE(Await([] { return RunningRequests() == 0; })) << what;
    // Delivers whatever is still queued before the answers are counted.
    RunMainQueue();
    ASSERT_EQ(replies.size(), 1u) << what;
    EXPECT_EQ(replies[0].status, status) << what;
    EXPECT_EQ(replies[0].error.empty(), whole) << what << ": " << replies[0].error;
    EXPECT_EQ(replies[0].body, body) << what;
  }

  // When the network is switched off, running requests fail, too. Local files can still be read.
  int answers = 0;
  // A success adds 100 and a failure 1, so a total of 2 can only mean two failures.
  auto count = [&](WebReply reply) { answers += reply.error.empty() ? 100 : 1; };
  std::atomic<int> pieces = 0;
  Send({.url = server / "slow", .receive = [&](std::string_view) { return ++pieces > 0; }}, count);
  // The first piece proves that the request is really running when the network goes off.
  EXPECT_TRUE(Await([&] { return pieces == 1; }));
  SetNetwork(false);
  Send({.url = server / "good"}, count);
  EXPECT_TRUE(Await([&] { return answers == 2; }));
  EXPECT_TRUE(Ask({.url = "file://" + folder / "两 a%20b.txt"}).Good());
  SetNetwork(true);

  // At the end of the program, all requests get their answers at once, and no new ones can start.
  Send({.url = server / "slow"}, [&](WebReply reply) {
    count(reply);
    // This request is refused without an answer: count is not called for it, and the total below
    // stays 3.
    EXPECT_FALSE(Send({.url = server / "good"}, count).IsRunning());
  });
  FinishRequests();
  EXPECT_EQ(answers, 3);
  EXPECT_EQ(RunningRequests(), 0);
  // The refusal lasts only while FinishRequests is at work.
  EXPECT_TRUE(Ask({.url = server / "good"}).Good());
  // Releases the server's blocked handlers, which would otherwise keep waiting when the server is
  // destroyed.
  over = true;
}

TEST(Web, StreamsNoFasterThanTheReceiver) {
  constexpr size_t Size = 40 << 20;
  std::atomic<size_t> sent = 0;
  HttpServer server;
  constexpr size_t Piece = 100000;
  // Each block of 100000 bytes has one value, so a lost or repeated block shifts the pattern. The
  // sender never crosses a block's border in one piece, which lets it fill the piece with a single
  // value.
  auto byteAt = [](size_t i) { return char(i / Piece); };
  server.Get("/big", [&](const httplib::Request&, httplib::Response& response) {
    response.set_content_provider(Size, "a/b", [&](size_t offset, size_t length, httplib::DataSink& sink) {
      const std::string bytes(std::min(length, Piece - offset % Piece), byteAt(offset));
      sent = offset + bytes.size();
      return sink.write(bytes.data(), bytes.size());
    });
  });
  server.Start();

  size_t taken = 0, wrong = 0, stopAt = Size + 1;
  int64_t length = 0;
  std::vector<std::string> errors;
  WebRequest request{.url = server / "big", .stallLimit = 0.2};
  // The value -2 marks a wrong status or a call that comes after the first data.
  request.begin = [&](int status, int64_t given) { length = status == 200 && taken == 0 ? given : -2; };
  request.receive = [&](std::string_view piece) {
    for (size_t i = 0; i < piece.size(); i += 97) wrong += piece[i] != byteAt(taken + i);
    taken += piece.size();
    return taken < stopAt;
  };
  // The body is added to the error to show that data given to the receiver is not collected in the
  // reply as well.
  auto answer = [&](WebReply reply) { errors.push_back(reply.error + reply.body); };
  WebCall call = Send(request, answer);
  while (sent == 0) std::this_thread::sleep_for(1ms);
  // The main thread is busy for longer than the limit, which must not count as a stalled download.
  std::this_thread::sleep_for(300ms);
  // Nobody has taken any data yet, so the sender must have been held back long before the end of
  // the 40 MiB.
  EXPECT_LT(sent, Size / 2);
  call.Hold(true);  // the receiver needs a pause, which must not count as a stalled download, either
  Await([] { return false; }, 300ms);
  EXPECT_EQ(taken, 0u);
  call.Hold(false);
  EXPECT_TRUE(Await([&] { return !errors.empty(); }));
  EXPECT_EQ(errors, std::vector<std::string>{""});
  EXPECT_EQ(taken, Size);
  EXPECT_EQ(wrong, 0u);
  EXPECT_EQ(length, int64_t(Size));
  EXPECT_EQ(call.Progress(), 1);

  // If the function that receives the data returns false or throws an exception, the request fails. If it
  // cancels the request, there is no answer.
  taken = 0;
  // The first piece already reaches this limit, so the receiver returns false at once.
  stopAt = 1;
  Send(request, answer);
  EXPECT_TRUE(Await([&] { return errors.size() == 2; }));
  request.receive = [](std::string_view) -> bool { throw std::runtime_error("a receiver that throws"); };
  Send(request, answer);
  EXPECT_TRUE(Await([&] { return errors.size() == 3; }));
  EXPECT_FALSE(errors[1].empty() || errors[2].empty());
  int pieces = 0;
  // The captured string is read after Cancel, so the request must not destroy this function while
  // it is still running.
  request.receive = [&, keep = std::string(100, 'x')](std::string_view) {
    call.Cancel();
    return ++pieces && keep.size() == 100;
  };
  call = Send(request, answer);
  EXPECT_TRUE(Await([&] { return !call.IsRunning(); }));
  // Gives a late answer the time to arrive, so that the count below would reveal it.
  Await([] { return false; }, 50ms);
  EXPECT_EQ(pieces, 1);
  EXPECT_EQ(errors.size(), 3u);
  EXPECT_EQ(RunningRequests(), 0);
}

TEST(Web, EachRequestDecidesWhichCertificateToTrust) {
  Certificate certificate;
  std::atomic<int> requests = 0;
  TestServer<httplib::SSLServer> server(certificate.x509, certificate.key);
  server.Get("/", [&](auto&, auto&) { ++requests; });
  server.Start();
  auto ask = [&](std::function<bool(std::string_view)> trust) {
    return Ask({.url = server / "", .trust = std::move(trust)}).Good();
  };
  EXPECT_FALSE(ask({}));  // no certificate authority has signed this certificate
  EXPECT_TRUE(ask([&](std::string_view der) { return der == certificate.der; }));
  // The certificate is checked for each request, even if a connection to the server is already open.
  EXPECT_FALSE(ask([](std::string_view) { return false; }));
  // An exception in the check counts as a refusal.
  EXPECT_FALSE(ask([](std::string_view) -> bool { throw std::runtime_error("a test that throws"); }));
  EXPECT_FALSE(ask({}));
  // Only the accepted request reached the handler: the certificate is judged before the request is
  // sent.
  EXPECT_EQ(requests, 1);
}

TEST(Web, CanRedirectADomainToAnotherServer) {
  Certificate certificate;
  TestServer<httplib::SSLServer> server(certificate.x509, certificate.key);
  server.Get("/", [](auto& request, auto& response) {
    response.set_content(request.get_header_value("Host"), "text/plain");
  });
  server.Start();
  // The route covers the domain and its subdomains, but not a name that merely ends in the same
  // letters, such as notsprout.test. The Host header keeps the name that was asked for, and a
  // request's own check takes precedence over the route's.
  RouteDomain("sprout.test", server / "", [&](std::string_view der) { return der == certificate.der; });
  EXPECT_EQ(Ask({.url = "https://api.sprout.test/"}).body, "api.sprout.test");
  EXPECT_EQ(Ask({.url = "https://sprout.test/"}).body, "sprout.test");
  EXPECT_FALSE(Ask({.url = "https://api.sprout.test/", .trust = [](auto) { return false; }}).Good());
  EXPECT_FALSE(Ask({.url = "https://notsprout.test/", .timeout = 5}).Good());
  // Removes the route, which would otherwise stay in force for later tests.
  RouteDomain("", "", {});
  EXPECT_FALSE(Ask({.url = "https://api.sprout.test/", .timeout = 5}).Good());
}

TEST(Web, AThousandRequestsLeakNothing) {
  std::mutex lock;
  std::set<int> connections;
  HttpServer server;
  server.Post("/", [&](const httplib::Request& request, httplib::Response& response) {
    std::lock_guard guard(lock);
    connections.insert(request.remote_port);
    response.set_content(request.body, "text/plain");
  });
  server.Start();
  TestFolder folder;
  folder.Put("file", "x");
  // One request before the measurement, so that memory and files set up once are not taken for
  // leaks.
  Ask({.url = server / ""});
  FinishRequests();
  const int files = OpenFiles();
  const size_t memory = mallinfo2().uordblks;
  const std::string body(20000, 'x');
  int good = 0;
  for (int i = 0; i < 1000; ++i) {
    good += Ask({.url = server / "", .body = body}).body == body;
    if (i % 10 == 0) good += Ask({.url = "file://" + folder / "file"}).body == "x";
  }
  // A thousand posts, plus a file for each tenth round.
  EXPECT_EQ(good, 1100);
  // The ports tell connections apart, so a small set means that they are reused.
  EXPECT_LE(connections.size(), 3u);
  FinishRequests();
  // The test's server must close its ends of the connections, too.
  EXPECT_TRUE(Await([&] { return OpenFiles() <= files; }));
  // Allows less than 300 bytes per request. Keeping just 15 of the 20000-byte bodies would already
  // be too much.
  EXPECT_LT(mallinfo2().uordblks, memory + 300000);
}

TEST(Web, DownloadsPicturesAndSounds) {
  TestFolder folder;
  folder.Put("dot.png", Picture::Blank(3, 2, {1, 0, 0, 1})->EncodePng());
  folder.Put("say.wav", *Clip::FromSamples(std::vector<int16_t>(800), 8000)->File());
  std::string log;
  auto picture = [&](std::shared_ptr<Picture> made, const WebReply& reply) {
    log += made ? fmt::format("{} {} ", made->name, made->width()) : fmt::format("none {} ", reply.status);
  };
  Download<Picture>({.url = "file://" + folder / "dot.png"}, picture);
  Download<Picture>({.url = "file://" + folder / "say.wav"}, picture);
  Download<Picture>({.url = "file://" + folder / "none.png"}, picture);
  Download<Picture>({.url = "file://" + folder / "dot.png"}, picture).Cancel();
  AwaitAll();
  // The downloads may finish in any order, so the length is compared first. The two entries found
  // below take up 15 of the 24 characters, which leaves 9 for the missing file and no room for the
  // cancelled download.
  EXPECT_EQ(log.size(), strlen("dot 3 none 200 none 404 ")) << log;
  EXPECT_NE(log.find("dot 3 "), log.npos) << log;
  EXPECT_NE(log.find("none 200 "), log.npos) << log;

  std::shared_ptr<Clip> clip;
  Download<Clip>({.url = "file://" + folder / "say.wav"},
                 [&](std::shared_ptr<Clip> made, const WebReply& reply) {
                   clip = made;
                   // 800 samples of two bytes and a header of 44 bytes.
                   EXPECT_EQ(reply.body.size(), 1644u);
                 });
  AwaitAll();
  EXPECT_EQ(LengthOf(clip.get()), 0.1);
}

}  // namespace sprout
