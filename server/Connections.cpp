#include "Connections.h"

#include <sys/socket.h>

namespace sprout::server {
namespace {

// The library tells when a connection's record is freed, which is before its socket is closed.
int Slot() {
  static const int slot = SSL_get_ex_new_index(
      0, nullptr, nullptr, nullptr, [](void* ssl, void* connections, CRYPTO_EX_DATA*, int, long, void*) {
        if (connections) static_cast<Connections*>(connections)->Forget(static_cast<SSL*>(ssl));
      });
  return slot;
}

int ContextSlot() {
  static const int slot = SSL_CTX_get_ex_new_index(0, nullptr, nullptr, nullptr, nullptr);
  return slot;
}

}  // namespace

void Connections::Watch(SSL_CTX* context) {
  Slot();
  SSL_CTX_set_ex_data(context, ContextSlot(), this);
  SSL_CTX_set_info_callback(context, [](const SSL* constant, int where, int) {
    if (!(where & SSL_CB_HANDSHAKE_START)) return;
    SSL* ssl = const_cast<SSL*>(constant);
    auto* connections = static_cast<Connections*>(SSL_CTX_get_ex_data(SSL_get_SSL_CTX(ssl), ContextSlot()));
    std::lock_guard hold(connections->mutex);
    if (connections->open.insert(ssl).second) SSL_set_ex_data(ssl, Slot(), connections);
  });
}

void Connections::Forget(SSL* ssl) {
  std::lock_guard hold(mutex);
  open.erase(ssl);
}

// Nothing more is read, so that a reply under way is still sent.
void Connections::EndAll() {
  std::lock_guard hold(mutex);
  for (SSL* ssl : open) shutdown(SSL_get_fd(ssl), SHUT_RD);
}

}  // namespace sprout::server
