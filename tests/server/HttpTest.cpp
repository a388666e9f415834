#include "server/Http.h"

#include "tests/Waiting.h"

namespace sprout::server {
namespace {

TEST(Http, ReadsFieldsAndFilesFromForms) {
  const auto read = [](std::string_view type, std::string body) {
    Values values;
    std::vector<Upload> files;
    if (!ReadBody(type, std::move(body), values, files)) return std::string("refused");
    std::string all;
    for (const auto& [name, value] : values) all += fmt::format("{}={};", name, value);
    for (const Upload& file : files) all += fmt::format("{}:{};", file.name, file.bytes);
    return all;
  };
  const std::string_view parts = "multipart/form-data; boundary=b";
  const std::string field = "--b\r\nContent-Disposition: form-data; name=\"key\"\r\n\r\n--b 1\r\n",
                    file =
                        "--b\r\nContent-Disposition: form-data; filename=\"a.png\"; name=\"data\"\r\n"
                        "Content-Type: image/png\r\n\r\n\r\n\r\n\r\n",
                    end = "--b--\r\n";
  std::string many;
  for (int i = 0; i < 2001; ++i) many += field;
  // A pattern with several wildcards would need billions of steps for these few kilobytes.
  std::string tricky;
  while (tricky.size() < 500'000) tricky += "\";filename=\"\";filename*=";
  const struct {
    const char* about;
    std::string_view type;
    std::string body, expected;
  } cases[] = {
      {"a plain form", "application/x-www-form-urlencoded", "a=1+2&b=%26&b=3&c", "a=1 2;b=&;b=3;c=;"},
      {"no form", "application/json", "{}", ":{};"},
      {"parts", parts, field + file + end, "key=--b 1;a.png:\r\n\r\n;"},
      {"a quoted boundary", "multipart/form-data; boundary=\"b\"", field + end, "key=--b 1;"},
      {"no boundary", "multipart/form-data", field + end, "refused"},
      {"no end", parts, field + "--b\r\n", "refused"},
      {"too many parts", parts, many + end, "refused"},
      {"a tricky head", parts, "--b\r\nContent-Disposition: name=\"" + tricky + " x\r\n\r\n1\r\n" + end,
       "=1;"},
  };
  for (const auto& [about, type, body, expected] : cases) {
    const auto begin = std::chrono::steady_clock::now();
    EXPECT_EQ(read(type, body), expected) << about;
    EXPECT_LT(std::chrono::steady_clock::now() - begin, 500ms) << about;
  }
}

TEST(Http, RefusesAmbiguousHeaders) {
  const struct {
    std::string text;
    int expected;
  } cases[] = {
      {"GET /a%20b?c=1 HTTP/1.1\r\nhost: x\r\nContent-Length: 5", 0},
      {"GET /", 400},
      {"PUT / HTTP/1.1", 405},
      {"GET /" + std::string(301, 'a') + " HTTP/1.1", 414},
      {"POST / HTTP/1.1\r\nContent-Length: -1", 400},
      {"POST / HTTP/1.1\r\nContent-Length: 5\r\ncontent-length: 6", 400},
      {"POST / HTTP/1.1\r\nContent-Length: 1\r\nTransfer-Encoding: chunked", 411},
      {"POST / HTTP/1.1\r\nContent-Encoding: gzip", 415},
  };
  for (const auto& [text, expected] : cases) {
    Head head;
    EXPECT_EQ(ReadHead(text, head), expected) << text;
    if (expected) continue;
    EXPECT_EQ(head.path, "/a b");
    EXPECT_EQ(head.Header("Host"), "x");
    EXPECT_EQ(head.length, 5);
  }
}

}  // namespace
}  // namespace sprout::server
