#pragma once
// Parses and writes HTTP messages. Parsing takes time in proportion to the message's length, whatever it
// contains.
#include <cstdint>
#include <istream>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "Call.h"

namespace sprout::server {

constexpr std::string_view Border = "\r\n\r\n";  // the empty line that separates the headers from the body

// A request's first line and headers, without the body.
struct Head {
  std::string method, target, path;  // `target` is the path with its query exactly as sent
  Values query;
  std::vector<std::pair<std::string, std::string>> headers;
  int64_t length = 0;   // the length of the body
  bool isLast = false;  // true if the client wants to close the connection after this request

  std::string Header(std::string_view name) const;  // finds a header, ignoring case; empty if it is missing
};

// Parses the head of a request. Returns 0, or the HTTP status with which to refuse the request.
int ReadHead(std::string_view text, Head& head);

// Splits a body into form fields and files. A body that is no form becomes a file without a name. Returns
// false if there are too many fields.
bool ReadBody(std::string_view type, std::string body, Values& values, std::vector<Upload>& files);

struct Response {
  int status = 200;
  std::string type = {};                       // the content type
  std::shared_ptr<std::istream> content = {};  // the content, positioned at the first byte to send
  int64_t length = 0;                          // the number of bytes to send
  std::string range = {};  // the value of the header "Content-Range"; empty: the whole content
  int64_t memory = 0;      // the number of bytes of memory that the content occupies
};
std::string WriteHead(const Response& response, bool isLast);

// Limits a response to the part that the header "Range" asks for. `size` is the size of the whole content.
void ChooseRange(std::string_view range, int64_t size, Response& response);

}  // namespace sprout::server
