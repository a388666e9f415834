#pragma once
// The open connections of a server, so that it can end them at once instead of waiting for idle clients.
#include <openssl/ssl.h>

#include <mutex>
#include <set>

namespace sprout::server {

class Connections {
 public:
  void Watch(SSL_CTX* context);  // lasts as long as the context
  void Forget(SSL* connection);  // called when it is freed
  void EndAll();

 private:
  std::mutex mutex;
  std::set<SSL*> open;
};

}  // namespace sprout::server
