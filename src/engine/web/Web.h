#pragma once
// HTTP requests. They run in the background. Each one is answered exactly once, on the main thread, unless it
// is cancelled. URLs of files ("file://") and plain paths work, too.
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace sprout {

using TextPairs = std::vector<std::pair<std::string, std::string>>;

struct WebReply {
  int status = 0;          // the HTTP status code; 0 if there was no reply
  std::string error = {};  // describes why the connection failed; empty if the whole reply has arrived
  TextPairs headers = {};
  std::string body = {};
  std::string Header(std::string_view name) const;  // finds a header of the reply, ignoring case
  bool Good() const { return error.empty() && status >= 200 && status < 300; }
};

struct WebRequest {
  std::string url = {};
  std::string method = "GET";  // the HTTP method; GET becomes POST if there is something to send
  TextPairs headers = {};  // the headers in their order; a later one replaces an earlier one of the same name
  TextPairs form = {};     // form fields, sent URL-encoded and in order; names may repeat
  std::string body = {};   // the body of the request, if there are no form fields
  struct Part {
    std::string name, fileName = {}, type = {}, bytes = {};
  };
  std::vector<Part> files = {};  // files to upload; with files, the request is sent as a multipart form
  double timeout = 0;            // the greatest duration of the whole request in seconds; 0: no limit
  double stallLimit = 0;         // the request fails after so many seconds without any data; 0: never
  // Checks the server's certificate, given in DER format. It runs on the network thread. Without such a
  // function, the system's certificate authorities decide.
  std::function<bool(std::string_view der)> trust = {};
  // Receives the reply's body in pieces, on the main thread, instead of collecting it. Returning false
  // cancels the request.
  std::function<bool(std::string piece)> receive = {};
  // Called before the first piece of the body; `length` is -1 if it is unknown.
  std::function<void(int status, int64_t length)> begin = {};
  // Does expensive work on the reply, such as decoding. It runs on a worker before the answer is delivered.
  std::function<void(const WebReply& reply)> prepare = {};
};

// A running request. Dropping the handle doesn't stop the request. Cancel stops it without an answer.
class WebCall {
 public:
  void Cancel();
  // Pauses the reply: the receiver gets no data, and the server has to wait.
  void Hold(bool on);
  bool IsRunning() const;
  float Progress() const;  // the share of the reply's body that is loaded, from 0 to 1

  struct Body;
  std::shared_ptr<Body> body;
};

WebCall Send(WebRequest request, std::function<void(WebReply)> answer);
int RunningRequests();  // the number of unanswered requests
// Simulates a lost connection: after a call with `false`, all requests fail except those for files, including
// running ones.
void SetNetwork(bool on);
// Redirects all requests for a domain to another address, such as "https://127.0.0.1:4711". `trust` checks
// the certificate of the server there, unless the request has a check of its own. An empty address ends the
// redirection.
void RouteDomain(const std::string& domain, const std::string& address,
                 std::function<bool(std::string_view der)> trust);
// Answers all running requests as failed and waits for that. Called at the end of the program.
void FinishRequests();

}  // namespace sprout
