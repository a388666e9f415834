#pragma once
// The local back end: one HTTPS server that plays every back end the application talks to. It runs on threads
// of its own, in the application or alone, and keeps what it knows in its data folder.
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout {

struct ServerSetup {
  int port = 0;                 // 0: the one used last if it is still free, else any
  std::string dataFolder = {};  // accounts, progress, uploads, the certificate; "server" in the user's folder
  std::string contentFolder = {};  // lists and files, see docs/local-server.md; the one that the build makes
  bool loopback = true;            // false: other machines can reach it too
  bool isPrivate = false;          // serves only those who know its password
  bool encrypt = true;             // login replies, for clients that ask for it
  bool askIdentity = false;        // phone logins must come with a real name
  double patience = 20;            // seconds in which a client sends or takes a piece of a request or reply
  int64_t reserve = 50 << 20;      // bytes of the disk that guests of other machines leave free
  bool canFail = false;            // tests may tell it to fail, also by POST /test/fail
  // Hands over a text message for a phone number; without it the message goes to the standard output.
  std::function<void(const std::string& mobile, const std::string& text)> message = {};
};

enum class ServerFailure {
  None,
  Late,                // answers after `seconds`, or at the next call of Fail
  CutOff,              // breaks off in the middle of the reply
  WrongBytes,          // a reply of the right length with other bytes
  ErrorPage,           // status 500 with a page for people
  WrongSignature,      // refuses the request's signature
  ExpiredCertificate,  // of the right key
  OtherCertificate,    // valid, but with another key
};

class LocalServer {
 public:
  ~LocalServer();  // ends open connections at once

  int Port() const;
  // "https://127.0.0.1:" and the port. That of a private server also has a password, made at each start.
  std::string Address() const;
  const std::string& CertificateDer() const;  // for the first requests, which know no key yet

  // Requests whose path contains `path` fail, `times` of them; certificates stay until the next call. Only
  // when it was started so.
  void Fail(ServerFailure failure, std::string path = {}, int times = 1, double seconds = 3);

 private:
  struct Body;
  std::unique_ptr<Body> body;
  explicit LocalServer(std::unique_ptr<Body> body);
  friend Result<std::unique_ptr<LocalServer>> StartServer(ServerSetup setup);
};

Result<std::unique_ptr<LocalServer>> StartServer(ServerSetup setup);

}  // namespace sprout
