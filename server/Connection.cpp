#include "Connection.h"

#include <netinet/in.h>
#include <netinet/tcp.h>
#include <openssl/crypto.h>
#include <openssl/err.h>
#include <sys/epoll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <array>

#include "Limits.h"
#include "engine/files/Digest.h"

namespace sprout::server {
namespace {

// The size of the socket's send buffer in bytes. The default buffer holds several seconds of a response.
// While it is being emptied, a slow client would look as if it had stopped.
constexpr int SendBuffer = 64 << 10;
// The greatest size of a TLS record in bytes. Reading as much at once leaves no part of a record unread.
constexpr size_t Record = 16 << 10;
constexpr int StepsAtOnce = 16;  // the number of reads and writes before other connections have their turn

// Compares two passwords in constant time, so that the duration doesn't reveal how much of a guess was right.
bool IsEqual(const std::string& a, const std::string& b) {
  return a.size() == b.size() && !CRYPTO_memcmp(a.data(), b.data(), a.size());
}

}  // namespace

Connection::Connection(const Listener& listener, int socket, std::string address)
    : address(std::move(address)), file(socket), listener(listener), ssl(SSL_new(listener.encryption.get())) {
  const int yes = 1;
  setsockopt(file, IPPROTO_TCP, TCP_NODELAY, &yes, sizeof yes);
  setsockopt(file, SOL_SOCKET, SO_SNDBUF, &SendBuffer, sizeof SendBuffer);
  SSL_set_fd(ssl, file);
  SSL_set_accept_state(ssl);
  SSL_set_mode(ssl, SSL_MODE_ENABLE_PARTIAL_WRITE | SSL_MODE_ACCEPT_MOVING_WRITE_BUFFER);
  // Switches off automatic retries in the TLS library. Otherwise a read would not return while a client keeps
  // renegotiating the connection without sending data.
  SSL_clear_mode(ssl, SSL_MODE_AUTO_RETRY);
  // A private server has only one client, so the TLS handshake needn't run on another thread.
  Enter(listener.login.empty() ? Stage::Arriving : Stage::Handshake, listener.patience);
}

Connection::~Connection() {
  if (stage != Stage::Leaving && SSL_is_init_finished(ssl)) SSL_shutdown(ssl);
  SSL_free(ssl);
  close(file);
}

void Connection::Enter(Stage next, double seconds) {
  stage = next;
  transferred = 0;
  deadline = Clock::now() + std::chrono::milliseconds(static_cast<int64_t>(seconds * 1000));
}

void Connection::Count(int64_t size) {
  transferred += size;
  if (transferred >= PieceSize) Enter(stage, listener.patience);
}

// Runs a function of the TLS library. Returns its result, or 0 if the client has to send or receive data
// first.
template <class Step>
int Connection::Try(unsigned awaited, Step step) {
  events = awaited;
  ERR_clear_error();  // removes errors that other connections have left on this thread
  const int result = step();
  if (result > 0) return result;
  const int error = SSL_get_error(ssl, result);
  if (error == SSL_ERROR_WANT_READ) events = EPOLLIN;
  else if (error == SSL_ERROR_WANT_WRITE) events = EPOLLOUT;
  else stage = Stage::Over;
  return 0;
}

void Connection::GoOn() {
  for (int i = 0; i < StepsAtOnce; ++i)
    if (!Step()) return;
  // Makes sure that this connection soon has another turn. The TLS library may already have received all
  // remaining data, so the socket alone wouldn't report any.
  events = EPOLLIN | EPOLLOUT;
}

// Reads or writes once. Returns false if there is nothing more to do at the moment.
bool Connection::Step() {
  switch (stage) {
    case Stage::Arriving:
      stage = Stage::Arrived;
      return false;
    case Stage::Handshake:
      if (!Try(EPOLLIN, [this] { return SSL_do_handshake(ssl); })) return false;
      Enter(Stage::Head, SilenceSeconds);
      return true;
    case Stage::Head:
      return FindHead() || Receive();
    case Stage::Body:
      return FindBody() || Receive();
    case Stage::Responding:
      return Send();
    case Stage::Leaving:
      return Discard();
    default:
      return false;
  }
}

void Connection::ComputeKeys() {
  ERR_clear_error();
  // If the handshake fails here, its next step on the other thread fails, too, and closes the connection.
  SSL_do_handshake(ssl);
}

bool Connection::Receive() {
  static thread_local std::array<char, Record> bytes;
  const int size = Try(EPOLLIN, [this] { return SSL_read(ssl, bytes.data(), bytes.size()); });
  if (!size) return false;
  if (IsSilent()) Enter(stage, listener.patience);
  received.append(bytes.data(), static_cast<size_t>(size));
  Count(size);
  return true;
}

bool Connection::FindHead() {
  const size_t border = received.find(Border, searched);
  if (border == received.npos) {
    searched = received.size() - std::min(received.size(), Border.size() - 1);
    if (received.size() > LargestHead) Respond({.status = 431}, true);
    return stage != Stage::Head;
  }
  head = {};
  int fault = ReadHead(std::string_view(received).substr(0, border), head);
  received.erase(0, border + Border.size());
  searched = 0;
  if (!listener.login.empty() &&
      !IsEqual(head.Header("Authorization"), "Basic " + EncodeBase64(listener.login)))
    fault = 401;
  if (!fault && head.length > LargestUpload) fault = 413;
  isKnown = isKnown || !fault;
  if (fault) Respond({.status = fault}, true);
  else stage = head.length > LargestHead ? Stage::Asking : Stage::Body;
  return true;
}

bool Connection::FindBody() {
  const auto length = static_cast<size_t>(head.length);
  if (received.size() < length) return false;
  body = std::move(received);
  // The rest of the received bytes belongs to the client's next request.
  received = body.substr(length);
  body.resize(length);
  stage = Stage::Asked;
  return true;
}

void Connection::ReadBody() {
  received.reserve(static_cast<size_t>(head.length));
  Enter(Stage::Body, listener.patience);
}

void Connection::Respond(Response given, bool isLastOne) {
  // Frees the memory of the request's body, in case it wasn't used.
  body = {};
  response = std::move(given);
  isLast = isLastOne || head.isLast;
  unread = head.method == "HEAD" ? 0 : response.length;
  out = WriteHead(response, isLast);
  sent = 0;
  AddPiece();
  Enter(Stage::Responding, listener.patience);
}

void Connection::AddPiece() {
  const size_t before = out.size(), size = std::min(static_cast<size_t>(unread), Record);
  if (!size) return;
  out.resize(before + size);
  response.content->read(&out[before], static_cast<std::streamsize>(size));
  const int64_t got = response.content->gcount();
  out.resize(before + static_cast<size_t>(got));
  unread -= got;
}

bool Connection::Send() {
  if (sent == out.size()) {
    out.clear();
    sent = 0;
    AddPiece();
    if (out.empty()) return EndResponse();
  }
  const size_t size = std::min(out.size() - sent, Record);
  const int done = Try(EPOLLOUT, [&] { return SSL_write(ssl, &out[sent], static_cast<int>(size)); });
  sent += static_cast<size_t>(done);
  Count(done);
  return done > 0;
}

bool Connection::EndResponse() {
  response = {};
  // The file has become shorter since its length was announced to the client. So the response can't be
  // completed.
  if (unread) {
    stage = Stage::Over;
  } else if (isLast) {
    SSL_shutdown(ssl);
    shutdown(file, SHUT_WR);
    Enter(Stage::Leaving, listener.patience);
  } else {
    Enter(Stage::Head, SilenceSeconds);
  }
  return true;
}

// Reads and ignores what the client still sends after the last response. If the connection were closed at
// once, the client could lose the response before it has read it.
bool Connection::Discard() {
  static thread_local std::array<char, Record> bytes;
  events = EPOLLIN;
  const ssize_t size = recv(file, bytes.data(), bytes.size(), 0);
  transferred += size;
  if (size < 0 && errno == EAGAIN) return false;
  if (size <= 0 || transferred > LargestText) stage = Stage::Over;
  return true;
}

}  // namespace sprout::server
