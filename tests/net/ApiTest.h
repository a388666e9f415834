#pragma once
// A server that stands for all back ends. It records the requests, and gives the answers that the test has
// defined.
#include <mutex>

#include "engine/files/Digest.h"
#include "tests/TestServer.h"
#include "tests/platform/TestDevice.h"

namespace sprout {

class ApiTest : public DeviceTest {
 protected:
  struct Asked {
    std::string path, target, body;
    httplib::Headers headers;
    std::string Header(const char* name) const {
      auto found = headers.find(name);
      return found == headers.end() ? "(none)" : found->second;
    }
  };

  ApiTest() : server(certificate.x509, certificate.key) {
    auto answer = [this](const httplib::Request& request, httplib::Response& response) {
      std::lock_guard guard(lock);
      asked.push_back({request.path, request.target, request.body, request.headers});
      std::string body = R"({"err_code":0,"data":{}})";
      for (auto& [path, text] : replies)
        if (request.path.ends_with(path)) body = text;
      if (body.size() == 3) response.status = std::stoi(body);
      response.set_content(body, "application/json");
    };
    server.Get(".*", answer);
    server.Post(".*", answer);
    server.Start();
    RouteDomain("sprout.test", server / "", [this](std::string_view der) { return der == certificate.der; });
  }
  ~ApiTest() override {
    FinishRequests();
    RouteDomain("", "", {});
  }

  // The requests whose addresses end in `path`, in their order.
  std::vector<Asked> AskedFor(std::string_view path) {
    std::lock_guard guard(lock);
    std::vector<Asked> found;
    std::ranges::copy_if(asked, std::back_inserter(found),
                         [&](auto& one) { return one.path.ends_with(path); });
    return found;
  }

  Certificate certificate;
  // The replies by the end of the path; a reply of three digits is a status code.
  std::map<std::string, std::string> replies;
  std::mutex lock;
  std::vector<Asked> asked;
  TestServer<httplib::SSLServer> server;
};

}  // namespace sprout
