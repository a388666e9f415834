#pragma once
// The way into a server: the socket at which it listens, the encryption, and what clients have to know.
#include <openssl/ssl.h>

#include <functional>
#include <memory>
#include <string>

#include "Certificate.h"

namespace sprout::server {

struct Door {
  int listening = -1;
  std::shared_ptr<SSL_CTX> encryption = {};
  double patience = 20;    // seconds in which a client sends or takes a piece of a request or response
  std::string login = {};  // name and password that each request must carry; none when anybody may ask
};

int Listen(bool loopback, int port);  // a socket that listens there, or −1; port 0 stands for any free one
int PortOf(int socket);
// `shown` gives the certificate for each new connection.
std::shared_ptr<SSL_CTX> MakeEncryption(std::function<const Certificate&()> shown);
std::string NewPassword();

}  // namespace sprout::server
