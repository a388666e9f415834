#pragma once
// What clients need to connect to the server: the socket that accepts connections, the TLS settings, and the
// password.
#include <openssl/ssl.h>

#include <functional>
#include <memory>
#include <string>

#include "Certificate.h"

namespace sprout::server {

struct Listener {
  int listening = -1;
  std::shared_ptr<SSL_CTX> encryption = {};
  // A client is disconnected if it needs more than this many seconds to send or receive the next part of a
  // request or response.
  double patience = 20;
  // User name and password, separated by ":", that each request must have; empty if the server has no
  // password.
  std::string login = {};
};

// Opens a socket that accepts connections. With port 0, the system chooses a free port. Returns −1 if it
// fails.
int Listen(bool loopback, int port);
int PortOf(int socket);
// Creates the TLS settings. `shown` is called for each new connection and returns the certificate for it.
std::shared_ptr<SSL_CTX> MakeEncryption(std::function<const Certificate&()> shown);
std::string NewPassword();

}  // namespace sprout::server
