#pragma once
// The form of HTTP messages. Reading one takes time in proportion to its length, whatever it holds.
#include <cstdint>
#include <istream>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "Call.h"

namespace sprout::server {

constexpr std::string_view Border = "\r\n\r\n";  // between a head and the body

// All that a request has but its body.
struct Head {
  std::string method, target, path;  // the target is path and query as they were sent
  Values query;
  std::vector<std::pair<std::string, std::string>> headers;
  int64_t length = 0;   // of the body
  bool isLast = false;  // on its connection

  std::string Header(std::string_view name) const;  // in any case; empty when it is missing
};

// Gives the status with which the request has to be refused, 0 for none.
int ReadHead(std::string_view text, Head& head);

// Sorts a body into fields and files. One that is no form is a file without a name. Fails when it has more of
// them than it may.
bool ReadBody(std::string_view type, std::string body, Values& values, std::vector<Upload>& files);

struct Response {
  int status = 200;
  std::string type = {};                       // of the content
  std::shared_ptr<std::istream> content = {};  // from its first byte to send
  int64_t length = 0;                          // of what is sent
  std::string range = {};                      // which part of the whole it is
  int64_t memory = 0;                          // that the content takes
};
std::string WriteHead(const Response& response, bool isLast);

// Chooses the part of a content of `size` bytes that a header "Range" asks for.
void ChooseRange(std::string_view range, int64_t size, Response& response);

}  // namespace sprout::server
