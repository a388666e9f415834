#pragma once
// Parses HTTP requests and writes the headers of responses. No request can make the parser slow: the time
// depends only on the request's length.
#include <cstdint>
#include <istream>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "Call.h"

namespace sprout::server {

// The empty line that ends the headers of an HTTP message.
constexpr std::string_view Border = "\r\n\r\n";

// The beginning of an HTTP request: its first line and its headers, without the body.
struct Head {
  // `target` is the path with the query, exactly as the client has sent it.
  std::string method, target, path;
  Values query;
  std::vector<std::pair<std::string, std::string>> headers;
  int64_t length = 0;   // length of the request's body in bytes
  bool isLast = false;  // true if the client wants the connection to be closed after this request

  // Returns the value of a header, whose name is compared without regard to case; empty if the header is
  // missing.
  std::string Header(std::string_view name) const;
};

// Parses the beginning of a request. Returns 0, or an HTTP status such as 400 if the request must be refused.
int ReadHead(std::string_view text, Head& head);

// Splits the body of a request into form fields and files. A body that isn't a form becomes a file without a
// name. Returns false if the body is damaged or has too many fields.
bool ReadBody(std::string_view type, std::string body, Values& values, std::vector<Upload>& files);

struct Response {
  int status = 200;
  std::string type = {};  // the type of the content, such as "text/html"
  // The content of the response. Sending begins at the stream's current position.
  std::shared_ptr<std::istream> content = {};
  int64_t length = 0;  // how many bytes of the content to send
  // The value of the header "Content-Range" if only a part of a file is sent; otherwise empty.
  std::string range = {};
  int64_t memory = 0;         // how many bytes of memory the content occupies
  bool isCompressed = false;  // true if the content was compressed by `Gzip`
};
std::string Gzip(std::string text);  // compresses a text
std::string WriteHead(const Response& response, bool isLast);

// Limits a response to the part of the file that the client wants. `range` is the request's header "Range",
// and `size` the size of the whole file.
void ChooseRange(std::string_view range, int64_t size, Response& response);

}  // namespace sprout::server
