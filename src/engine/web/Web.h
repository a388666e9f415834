#pragma once
// HTTP requests. They run beside the frame; every request is answered exactly once on the main thread, unless
// it was cancelled. Addresses of files ("file://") and their plain
// paths take the same road.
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
  int status = 0;          // 0 when no reply came
  std::string error = {};  // of the connection, not of the server; empty when a reply came whole
  TextPairs headers = {};
  std::string body = {};
  std::string Header(std::string_view name) const;  // without regard to case
  bool Good() const { return error.empty() && status >= 200 && status < 300; }
};

struct WebRequest {
  std::string url = {};
  std::string method = "GET";  // with something to send, POST
  TextPairs headers = {};      // in order; a later one replaces an earlier one of the same name
  TextPairs form = {};         // sent URL-encoded and in order, names may repeat
  std::string body = {};       // raw bytes instead of a form
  struct Part {
    std::string name, fileName = {}, type = {}, bytes = {};
  };
  std::vector<Part> files = {};  // when not empty, form and files are sent as multipart
  double timeout = 0;            // seconds for everything, 0 for none
  double stallLimit = 0;         // seconds without a byte after which it fails, 0 for none
  // Decides on the server's certificate, given in DER form; runs on the network thread. Without it the usual
  // authorities decide.
  std::function<bool(std::string_view der)> trust = {};
  // When set, the body is handed over piece by piece on the main thread instead of being kept; false stops.
  std::function<bool(std::string piece)> receive = {};
  std::function<void(int status, int64_t length)> begin =
      {};  // before the first piece; length -1 when unknown
  // Long work on the reply, such as decoding; a worker does it before the answer.
  std::function<void(const WebReply& reply)> prepare = {};
};

// A running request. Letting go of it changes nothing; Cancel ends it without an answer.
class WebCall {
 public:
  void Cancel();
  // While held, the receiver gets nothing, and the server has to wait, too.
  void Hold(bool on);
  bool IsRunning() const;
  float Progress() const;  // of the body, 0 to 1

  struct Body;
  std::shared_ptr<Body> body;
};

WebCall Send(WebRequest request, std::function<void(WebReply)> answer);
int RunningRequests();  // those not yet answered
// Off: every request to another address than a file's fails as without a connection, running ones too.
void SetNetwork(bool on);
// Hosts of this domain are answered at another address, such as "https://127.0.0.1:4711", whose certificate
// `trust` decides on unless the request does. An empty address ends it.
void RouteDomain(const std::string& domain, const std::string& address,
                 std::function<bool(std::string_view der)> trust);
void FinishRequests();  // answers all that run as cut off, within the call; at the end of the program

}  // namespace sprout
