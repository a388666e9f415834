#pragma once
// The listening socket of a server, its TLS settings, and its password.
#include <openssl/ssl.h>

#include <functional>
#include <memory>
#include <string>

#include "Certificate.h"

namespace sprout::server {

struct Door {
  int listening = -1;
  std::shared_ptr<SSL_CTX> encryption = {};
  // Seconds within which a client has to send or receive the next piece of a request or response.
  double patience = 20;
  std::string login = {};  // the user name and password that each request needs; empty: none
};

// Opens a listening socket; −1 if that fails. Port 0 means any free one.
int Listen(bool loopback, int port);
int PortOf(int socket);
// `shown` is called for each new connection and returns its certificate.
std::shared_ptr<SSL_CTX> MakeEncryption(std::function<const Certificate&()> shown);
std::string NewPassword();

}  // namespace sprout::server
