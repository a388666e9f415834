/*
 * Reads a 9 MiB file through WebStream, once from a server that honours ranges and once from one
 * that ignores them, and compares the bytes after each seek.
 */
#include "engine/video/WebStream.h"

#include <future>

#include "tests/TestServer.h"

namespace sprout {

TEST(WebStream, ReadsAnywhereInAFileLargerThanItsBuffer) {
  std::string file(9 << 20, 0);
  // The period 251 is odd, so data shifted by a power of two does not match: 1 MiB % 251 is 149.
  for (size_t i = 0; i < file.size(); ++i) file[i] = char(i % 251);
  HttpServer server;
  server.Get("/ranges", [&](auto&, httplib::Response& response) { response.set_content(file, "video/mp4"); });
  server.Get("/whole", [&](const httplib::Request& request, httplib::Response& response) {
    // With its ranges cleared, a request is answered with the entire file from byte 0, so the
    // stream has to find the wanted position itself.
    const_cast<httplib::Request&>(request).ranges.clear();
    response.set_content(file, "video/mp4");
  });
  server.Start();
  for (const char* path : {"ranges", "whole"}) {
    auto stream = std::make_shared<WebStream>(server / path);
    auto reading = std::async(std::launch::async, [&] {
      EXPECT_EQ(stream->Size(), int64_t(file.size()));
      // The order matters: a jump far ahead, one back and one ahead again.
      for (size_t from : {8 << 20, 100, 3 << 20}) {
        stream->Seek(int64_t(from));
        std::string rest, piece(50000, 0);
        for (int64_t count; (count = stream->Read(piece)) > 0;) rest.append(piece, 0, size_t(count));
        EXPECT_TRUE(rest == file.substr(from)) << path << " from " << from;
      }
    });
    EXPECT_TRUE(Await([&] { return reading.wait_for(0s) == std::future_status::ready; }));
    EXPECT_FALSE(stream->HasFailed());
    stream->Close();
    RunMainQueue();
  }
}

}  // namespace sprout
