#pragma once
// One client's encrypted connection: the stream from which the HTTP library reads requests and to which it
// writes replies. It ends when a request or reply takes too long, or when a request is longer than allowed.
#include <httplib.h>

#include <array>
#include <chrono>

#include "Limits.h"

namespace sprout::server {

class Connection : public httplib::Stream {
 public:
  // The socket is closed with it. `patience` is the time in seconds for a piece of a request or reply.
  Connection(SSL_CTX* context, int socket, double patience);
  ~Connection() override;

  const std::string address;  // of the client
  const int file;             // the socket

  bool IsNew() const { return !SSL_is_init_finished(ssl); }
  bool Greet();          // agrees on the encryption
  void ExpectRequest();  // a new time and size for it
  bool HasMore() const;  // something that was received and not read yet
  void EndHead() { isHead = false; }
  // After each piece of the body the client may send as much as a head again.
  void GoOn() { allowance = LargestHead; }
  void Refuse() { allowance = -1; }  // nothing more is read, and the connection ends after the reply
  bool IsRefused() const { return allowance < 0; }

  void Mark(httplib::Request& request) const { request.ssl = ssl; }
  static Connection& Of(const httplib::Request& request);  // one that was marked

  bool is_readable() const override { return true; }  // reading and writing wait by themselves
  bool is_writable() const override { return true; }
  ssize_t read(char* bytes, size_t size) override;
  ssize_t write(const char* bytes, size_t size) override;
  void get_remote_ip_and_port(std::string& ip, int& port) const override;
  void get_local_ip_and_port(std::string& ip, int& port) const override;
  socket_t socket() const override { return file; }

 private:
  using Clock = std::chrono::steady_clock;
  template <class Step>
  int Repeat(Step step);
  void BeginPiece();
  void Count(int64_t size);
  bool IsLineTooLong(std::string_view read);
  bool Await(int result);  // until an operation that gave this result can go on

  SSL* const ssl;
  const std::chrono::milliseconds patience;
  int64_t allowance = 0, piece = 0;
  Clock::time_point end;
  bool isWriting = false, isHead = true;
  int64_t lines = 0, column = 0;    // of the head
  std::array<char, 4096> received;  // the library reads lines byte by byte
  size_t next = 0, last = 0;
};

}  // namespace sprout::server
