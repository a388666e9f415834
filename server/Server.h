#pragma once
// A local server that replaces the internet servers of all sub-apps, with HTTPS. It runs inside the
// application, on its own threads, or as a separate program. It stores its data in a folder.
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout {

struct ServerSetup {
  // The port on which the server accepts connections. With 0, it uses the port that it has stored, or chooses
  // one at its first start.
  int port = 0;
  // Called again and again while another program uses the stored port. Returns false when the server should
  // choose another port; without this function, it does so at once.
  std::function<bool(int port)> waitForPort = {};
  std::string dataFolder = {};  // the folder for accounts, progress, uploads and the certificate
  // The folder with the lists and files for clients; see docs/local-server.md.
  std::string contentFolder = {};
  bool loopback = true;      // true if only programs on the same machine can connect
  bool isPrivate = false;    // true if clients need a password, which only the application knows
  bool encrypt = true;       // true if replies to logins are encrypted when the client wants it
  bool askIdentity = false;  // true if a login with a phone number also needs a real name
  // A client is disconnected if it needs more than this many seconds to send or receive the next part of a
  // request or response.
  double patience = 20;
  // This many bytes of disk space can be used only by accounts with a phone number, not by guests. It matters
  // only if other machines can connect.
  int64_t keptFromGuests = 50 << 20;
  // True if tests may cause failures, with the function Fail or a request POST /test/fail.
  bool canFail = false;
  // Sends a text message to a phone number. By default, the message is printed to the standard output
  // instead.
  std::function<void(const std::string& mobile, const std::string& text)> message = {};
};

enum class ServerFailure {
  None,
  // The reply comes `seconds` seconds later, or earlier if Fail is called again.
  Late,
  CutOff,              // the connection ends in the middle of the reply
  WrongBytes,          // some bytes of the reply are wrong, but its length is right
  ErrorPage,           // the reply is an HTML page with the HTTP status 500
  WrongSignature,      // the server claims that the request's signature is wrong
  ExpiredCertificate,  // the server uses an expired certificate, with the usual key
  OtherCertificate,    // the server uses a valid certificate, but with another key
};

class LocalServer {
 public:
  ~LocalServer();  // stops the server and closes all connections

  int Port() const;
  // Returns "https://127.0.0.1:" and the port. If the server is private, the address also contains its
  // password, which is new at each start.
  std::string Address() const;
  // Returns the server's certificate in the format DER, for clients that don't know yet which key to accept.
  const std::string& CertificateDer() const;

  // Lets the next `times` requests whose path contains `path` fail, for tests. The failures
  // ExpiredCertificate and OtherCertificate concern all requests until the next call of this function. Works
  // only if `ServerSetup::canFail` is true.
  void Fail(ServerFailure failure, std::string path = {}, int times = 1, double seconds = 3);

 private:
  struct Body;
  std::unique_ptr<Body> body;
  explicit LocalServer(std::unique_ptr<Body> body);
  friend Result<std::unique_ptr<LocalServer>> StartServer(ServerSetup setup);
};

// StartServer fails with this message if a later version of the program has used the data folder.
constexpr const char* DataIsNewer =
    "学习记录是新版应用保存的。\n请在应用的文件夹里运行\ngit pull，再重新打开应用。";
Result<std::unique_ptr<LocalServer>> StartServer(ServerSetup setup);

}  // namespace sprout
