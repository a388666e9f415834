#include "Connection.h"

#include <arpa/inet.h>
#include <fcntl.h>
#include <openssl/err.h>
#include <poll.h>

#include "Limits.h"

namespace sprout::server {
namespace {

// The system's own choice could hold seconds of a slow client's reply, which would look like a stalled one.
constexpr int SendBuffer = 256 << 10;
constexpr size_t LargestWrite = 64 << 10;

std::string AddressOf(int socket) {
  sockaddr_in client{};
  socklen_t size = sizeof client;
  char text[INET_ADDRSTRLEN] = "";
  if (!getpeername(socket, reinterpret_cast<sockaddr*>(&client), &size))
    inet_ntop(AF_INET, &client.sin_addr, text, sizeof text);
  return text;
}

}  // namespace

Connection::Connection(SSL_CTX* context, int socket, double patience)
    : address(AddressOf(socket)),
      file(socket),
      ssl(SSL_new(context)),
      patience(static_cast<int>(patience * 1000)) {
  fcntl(file, F_SETFL, fcntl(file, F_GETFL) | O_NONBLOCK);
  setsockopt(file, SOL_SOCKET, SO_SNDBUF, &SendBuffer, sizeof SendBuffer);
  SSL_set_fd(ssl, file);
  SSL_set_accept_state(ssl);
  SSL_set_app_data(ssl, this);
}

Connection::~Connection() {
  if (SSL_is_init_finished(ssl)) SSL_shutdown(ssl);
  SSL_free(ssl);
  shutdown(file, SHUT_RDWR);
  close(file);
}

Connection& Connection::Of(const httplib::Request& request) {
  return *static_cast<Connection*>(SSL_get_app_data(request.ssl));
}

void Connection::BeginPiece() {
  piece = 0;
  end = Clock::now() + patience;
}

void Connection::Count(int64_t size) {
  piece += size;
  if (piece >= PieceSize) BeginPiece();
}

bool Connection::Await(int result) {
  const int error = SSL_get_error(ssl, result);
  if (error != SSL_ERROR_WANT_READ && error != SSL_ERROR_WANT_WRITE) return false;
  pollfd wanted{file, static_cast<short>(error == SSL_ERROR_WANT_READ ? POLLIN : POLLOUT), 0};
  const auto left = std::chrono::duration_cast<std::chrono::milliseconds>(end - Clock::now()).count();
  return left > 0 && poll(&wanted, 1, static_cast<int>(left)) > 0;
}

// Other connections have left their errors on this thread, and the library would take them for its own.
template <class Step>
int Connection::Repeat(Step step) {
  while (true) {
    ERR_clear_error();
    const int result = step();
    if (result > 0 || !Await(result)) return result;
  }
}

bool Connection::Greet() {
  BeginPiece();
  return Repeat([this] { return SSL_do_handshake(ssl); }) == 1;
}

void Connection::ExpectRequest() {
  BeginPiece();
  isWriting = false;
  isHead = true;
  lines = column = 0;
  GoOn();
}

bool Connection::IsLineTooLong(std::string_view read) {
  for (const char c : read) {
    ++column;
    if (c != '\n') continue;
    ++lines;
    column = 0;
  }
  return lines && column > LongestHeader;
}

bool Connection::HasMore() const { return next < last || SSL_pending(ssl) > 0; }

ssize_t Connection::read(char* bytes, size_t size) {
  if (next == last) {
    const int got = Repeat([this] { return SSL_read(ssl, received.data(), received.size()); });
    if (got <= 0) return got;
    Count(got);
    allowance -= got;
    next = 0;
    last = got;
  }
  size = std::min(size, last - next);
  std::copy_n(&received[next], size, bytes);
  next += size;
  if (isHead && IsLineTooLong({bytes, size})) Refuse();
  return allowance < 0 ? -1 : static_cast<ssize_t>(size);
}

ssize_t Connection::write(const char* bytes, size_t size) {
  if (!std::exchange(isWriting, true)) BeginPiece();
  const int part = static_cast<int>(std::min(size, LargestWrite));
  const int sent = Repeat([&] { return SSL_write(ssl, bytes, part); });
  if (sent > 0) Count(sent);
  return sent;
}

void Connection::get_remote_ip_and_port(std::string& ip, int& port) const {
  ip = address;
  port = 0;
}

void Connection::get_local_ip_and_port(std::string& ip, int& port) const {
  ip.clear();
  port = 0;
}

}  // namespace sprout::server
