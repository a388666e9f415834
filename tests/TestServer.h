#pragma once
// A web server for one test, and functions that wait for its replies.
#include <gtest/gtest.h>
#include <httplib.h>
#include <openssl/x509.h>

#include <thread>

#include "engine/web/Web.h"
#include "tests/Waiting.h"

namespace sprout {

inline WebReply Ask(WebRequest request) {
  std::optional<WebReply> reply;
  Send(std::move(request), [&](WebReply given) { reply = std::move(given); });
  EXPECT_TRUE(Await([&] { return reply.has_value(); }));
  return reply.value_or(WebReply{});
}

// Waits until all requests and workers have finished. No frames run meanwhile.
inline void AwaitAll() {
  EXPECT_TRUE(Await([] { return RunningRequests() == 0 && RunningJobs() == 0; }));
}

// Runs frames until all requests and workers have finished.
inline void Settle() {
  int quiet = 0;
  EXPECT_TRUE(PassUntil([&] {
    quiet = RunningRequests() == 0 && RunningJobs() == 0 ? quiet + 1 : 0;
    return quiet > 3;
  }));
}

struct Certificate {
  EVP_PKEY* key;
  X509* x509 = X509_new();
  std::string der;
  // If `other` is given, the new certificate has the same key, like a renewed version of `other`.
  explicit Certificate(long seconds = 3600, const Certificate* other = nullptr)
      : key(other ? other->key : EVP_EC_gen("P-256")) {
    if (other) EVP_PKEY_up_ref(key);
    X509_gmtime_adj(X509_getm_notBefore(x509), -60);
    X509_gmtime_adj(X509_getm_notAfter(x509), seconds);
    X509_NAME_add_entry_by_txt(X509_get_subject_name(x509), "CN", MBSTRING_ASC,
                               reinterpret_cast<const unsigned char*>("test"), -1, -1, 0);
    X509_set_issuer_name(x509, X509_get_subject_name(x509));
    X509_set_pubkey(x509, key);
    X509_sign(x509, key, EVP_sha256());
    unsigned char* bytes = nullptr;
    const int size = i2d_X509(x509, &bytes);
    der.assign(reinterpret_cast<char*>(bytes), size_t(size));
    OPENSSL_free(bytes);
  }
  ~Certificate() {
    X509_free(x509);
    EVP_PKEY_free(key);
  }
};

template <class Kind>
class TestServer : public Kind {
 public:
  template <class... A>
  explicit TestServer(A... a) : Kind(a...) {
    this->set_keep_alive_max_count(100000);
    this->set_tcp_nodelay(true);
    this->new_task_queue = [] { return new httplib::ThreadPool(64); };
    int socket = 0;
    this->set_socket_options([&](int made) { socket = made; });
    port = this->bind_to_any_port("127.0.0.1");
    // With a smaller queue, some of many simultaneous connections would only succeed a second later.
    listen(socket, 128);
  }
  ~TestServer() {
    FinishRequests();
    this->stop();
    thread.join();
  }
  void Start() {
    thread = std::thread([this] { this->listen_after_bind(); });
    while (!this->is_running()) std::this_thread::sleep_for(1ms);
  }
  std::string operator/(std::string_view path) const {
    const char* scheme = std::is_same_v<Kind, httplib::Server> ? "http" : "https";
    return fmt::format("{}://127.0.0.1:{}/{}", scheme, port, path);
  }

 private:
  int port = 0;
  std::thread thread;
};
using HttpServer = TestServer<httplib::Server>;

}  // namespace sprout
