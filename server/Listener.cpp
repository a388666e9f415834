#include "Listener.h"

#include <netinet/in.h>
#include <openssl/rand.h>
#include <sys/socket.h>
#include <unistd.h>

#include <array>

#include "engine/files/Digest.h"

namespace sprout::server {

int Listen(bool loopback, int port) {
  constexpr int Waiting = 1024;  // how many new connections can wait until the server accepts them
  const int made = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0), yes = 1;
  setsockopt(made, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
  const sockaddr_in place{.sin_family = AF_INET,
                          .sin_port = htons(static_cast<uint16_t>(port)),
                          .sin_addr = {htonl(loopback ? INADDR_LOOPBACK : INADDR_ANY)}};
  if (!bind(made, reinterpret_cast<const sockaddr*>(&place), sizeof place) && !listen(made, Waiting))
    return made;
  close(made);
  return -1;
}

int PortOf(int socket) {
  sockaddr_in place{};
  socklen_t size = sizeof place;
  getsockname(socket, reinterpret_cast<sockaddr*>(&place), &size);
  return ntohs(place.sin_port);
}

std::shared_ptr<SSL_CTX> MakeEncryption(std::function<const Certificate&()> shown) {
  using Shown = std::function<const Certificate&()>;
  const auto kept = std::make_shared<Shown>(std::move(shown));
  const std::shared_ptr<SSL_CTX> made(SSL_CTX_new(TLS_server_method()),
                                      [kept](SSL_CTX* context) { SSL_CTX_free(context); });
  SSL_CTX* context = made.get();
  SSL_CTX_set_min_proto_version(context, TLS1_2_VERSION);
  // Allows only fast key exchanges; others take ten times as long.
  SSL_CTX_set1_groups_list(context, "X25519:P-256");
  // Switches off the resumption of TLS sessions, so that clients check the certificate at every connection.
  SSL_CTX_set_session_cache_mode(context, SSL_SESS_CACHE_OFF);
  SSL_CTX_set_options(context, SSL_OP_NO_TICKET);
  SSL_CTX_set_num_tickets(context, 0);
  SSL_CTX_set_cert_cb(
      context,
      [](SSL* ssl, void* given) {
        const Certificate& certificate = (*static_cast<Shown*>(given))();
        return SSL_use_certificate(ssl, certificate.body.get()) &&
                       SSL_use_PrivateKey(ssl, certificate.key.get())
                   ? 1
                   : 0;
      },
      kept.get());
  return made;
}

std::string NewPassword() {
  std::array<char, 32> bytes;
  if (RAND_bytes(reinterpret_cast<unsigned char*>(bytes.data()), bytes.size()) != 1)
    throw std::runtime_error("no random numbers");
  return Hex({bytes.data(), bytes.size()});
}

}  // namespace sprout::server
