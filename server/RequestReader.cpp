/*
 * Checks requests in stages and passes those that keep the limits to a single handler. The head is
 * checked before routing; the body of a POST is then counted piece by piece as it arrives, so a
 * limit stops it early. Larger bodies take room from `uploads`, which all requests share, and give
 * it back after the handler has returned.
 */
#include "RequestReader.h"

#include "Connection.h"
#include "engine/files/Digest.h"

namespace sprout::server {
namespace {

constexpr int TooLarge = 413;

// Refuses a request without reading the rest of it.
void RefuseUnread(const httplib::Request& request, httplib::Response& response, int status) {
  response.status = status;
  // Otherwise the unread bytes of the body would be taken for the next request on this connection.
  response.set_header("Connection", "close");
  Connection::Of(request).Refuse();
}

int FaultOfHead(const httplib::Request& request) {
  if (request.method != "GET" && request.method != "POST" && request.method != "HEAD") return 405;
  if (request.has_header("Content-Encoding")) return 415;  // a few packed bytes can stand for gigabytes
  if (request.path.size() > LongestPath) return 414;
  if (request.get_header_value("Host").size() > LongestHost) return 400;
  // A missing Content-Length counts as 0 and passes. Body::Take then counts the bytes as they
  // arrive.
  return atoll(request.get_header_value("Content-Length").c_str()) > LargestUpload ? TooLarge : 0;
}

// The first letter is enough for the method, since FaultOfHead lets only GET, POST and HEAD
// through. `header` refers to `from`, so the result must not outlive it.
Request ReadHead(const httplib::Request& from) {
  return {.method = from.method[0],
          .target = from.target,
          .path = from.path,
          .address = from.remote_addr,
          .values = {from.params.begin(), from.params.end()},
          .files = {},
          .header = [&from](const char* name) { return from.get_header_value(name); }};
}

// The library's own reading of forms drops equal pairs and stops at 8 KB.
bool ReadForm(std::string text, Values& values) {
  // This has to come before UnescapeUrl, so that an escaped plus, %2B, stays a plus.
  std::replace(text.begin(), text.end(), '+', ' ');
  for (std::string_view rest = text; !rest.empty();) {
    if (values.size() >= MostFields) return false;
    const std::string_view pair = rest.substr(0, rest.find('&'));
    // For "a=1&b", the first step removes four characters and the second only one, because no &
    // follows. The pair "b" has no =, so it gives the name "b" with an empty value.
    rest.remove_prefix(std::min(pair.size() + 1, rest.size()));
    const size_t at = std::min(pair.find('='), pair.size());
    values.emplace(UnescapeUrl(pair.substr(0, at)), UnescapeUrl(pair.substr(std::min(at + 1, pair.size()))));
  }
  return true;
}

// One request's body. Beyond the size of a text it takes part of what all uploads may hold, as long as this
// lives.
class Body {
 public:
  Body(Connection& connection, Shares& uploads, std::function<bool()> takesFiles)
      : connection(connection), uploads(uploads), takesFiles(std::move(takesFiles)) {}
  ~Body() {
    if (held) uploads.GiveBack(connection.address, held);
  }

  bool Read(const httplib::Request& from, const httplib::ContentReader& content, Request& request) {
    const auto take = [this](const char* bytes, size_t length) { return Take({bytes, length}); };
    if (from.is_multipart_form_data()) {
      if (!content([this](const httplib::MultipartFormData& part) { return Begin(part); }, take))
        return false;
      // Skips the first part, the placeholder that receives the bytes of bodies without parts.
      for (auto& part : std::span(parts).subspan(1))
        if (part.filename.empty()) request.values.emplace(part.name, std::move(part.content));
        else request.files.push_back({part.filename, std::move(part.content)});
      return true;
    }
    if (!content(take)) return false;
    if (from.get_header_value("Content-Type").starts_with("application/x-www-form-urlencoded"))
      return ReadForm(std::move(parts[0].content), request.values);
    request.files.push_back({"", std::move(parts[0].content)});
    return true;
  }

 private:
  bool Begin(const httplib::MultipartFormData& part) {
    parts.push_back(part);
    textSize += std::ssize(part.name) + std::ssize(part.filename) + std::ssize(part.content_type);
    connection.GoOn();
    return parts.size() <= MostFields && textSize <= LargestText;
  }
  bool Take(std::string_view bytes) {
    size += std::ssize(bytes);
    if (parts.back().filename.empty()) textSize += std::ssize(bytes);
    if (size > LargestUpload || textSize > LargestText || (size > LargestText && !Hold())) return false;
    parts.back().content += bytes;
    connection.GoOn();
    return true;
  }
  // Takes only the growth since the last call: if 70,000 bytes are held and the size is now
  // 74,000, it takes 4,000. `held` changes only on success, so the destructor gives back exactly
  // what was taken.
  bool Hold() {
    if ((!held && !takesFiles()) || !uploads.Take(connection.address, size - held)) return false;
    held = size;
    return true;
  }

  Connection& connection;
  Shares& uploads;
  const std::function<bool()> takesFiles;
  int64_t size = 0, textSize = 0, held = 0;
  std::vector<httplib::MultipartFormData> parts{1};
};

}  // namespace

void RequestReader::Attach(httplib::SSLServer& http, std::function<bool(const Request&)> takesFiles,
                           Handler handle) {
  http.set_pre_routing_handler([](const httplib::Request& request, httplib::Response& response) {
    Connection::Of(request).EndHead();
    const int fault = FaultOfHead(request);
    if (!fault) return httplib::Server::HandlerResponse::Unhandled;
    RefuseUnread(request, response, fault);
    return httplib::Server::HandlerResponse::Handled;
  });
  http.Get("/.*", [handle](const httplib::Request& from, httplib::Response& response) {
    handle(from, ReadHead(from), response);
  });
  // Any path, since the library would read the body of another one by itself.
  http.Post(R"([\s\S]*)",
            [this, takesFiles, handle](const httplib::Request& from, httplib::Response& response,
                                       const httplib::ContentReader& content) {
              Request request = ReadHead(from);
              // Must be declared after `request`, to which it refers. While the body arrives,
              // `request` has only the values of the head, because Read adds the others at the
              // end.
              Body body(Connection::Of(from), uploads, [&] { return takesFiles(request); });
              if (body.Read(from, content, request)) handle(from, std::move(request), response);
              else RefuseUnread(from, response, TooLarge);
            });
}

}  // namespace sprout::server
