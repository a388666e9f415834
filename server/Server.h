#pragma once
// The local back end: one HTTPS server that plays every back end of the application. It runs on its own
// threads, inside the application or as a separate program, and stores its data in a folder.
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout {

struct ServerSetup {
  int port = 0;  // the port to listen on; 0: the port of the last run if it is free, else any free one
  std::string dataFolder = {};     // the folder for accounts, progress, uploads and the certificate
  std::string contentFolder = {};  // the folder with lists and files to serve; see docs/local-server.md
  bool loopback = true;            // if false, other machines can connect, too
  bool isPrivate = false;          // only clients that know the password are served
  bool encrypt = true;             // encrypts replies to logins if the client asks for it
  bool askIdentity = false;        // logins with a phone number need a real name, too
  // Seconds within which a client has to send or receive the next piece of a request or reply.
  double patience = 20;
  // The free disk space that guests leave to families with a phone number, if other machines can connect.
  int64_t reserve = 50 << 20;
  bool canFail = false;  // allows tests to cause failures, by Fail or by POST /test/fail
  // Delivers a text message to a phone number; by default it is written to the standard output.
  std::function<void(const std::string& mobile, const std::string& text)> message = {};
};

enum class ServerFailure {
  None,
  Late,                // the reply comes after `seconds`, or at the next call of Fail
  CutOff,              // the connection breaks in the middle of the reply
  WrongBytes,          // the reply has the right length but wrong bytes
  ErrorPage,           // the reply has the HTTP status 500 and contains an HTML page
  WrongSignature,      // the request's signature counts as wrong
  ExpiredCertificate,  // the server uses an expired certificate with the right key
  OtherCertificate,    // the server uses a valid certificate with another key
};

class LocalServer {
 public:
  ~LocalServer();  // closes all connections

  int Port() const;
  // "https://127.0.0.1:" and the port. The address of a private server contains a password, which is new at
  // each start.
  std::string Address() const;
  // The server's certificate, for a client that has not fetched the key to pin yet.
  const std::string& CertificateDer() const;

  // Lets the next `times` requests fail whose path contains `path`. Failures of certificates last until the
  // next call. Works only with `ServerSetup::canFail`.
  void Fail(ServerFailure failure, std::string path = {}, int times = 1, double seconds = 3);

 private:
  struct Body;
  std::unique_ptr<Body> body;
  explicit LocalServer(std::unique_ptr<Body> body);
  friend Result<std::unique_ptr<LocalServer>> StartServer(ServerSetup setup);
};

Result<std::unique_ptr<LocalServer>> StartServer(ServerSetup setup);

}  // namespace sprout
