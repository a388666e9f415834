#pragma once
// Reads requests from the network within fixed limits, which the HTTP library does not have: for the head,
// the body, the number of fields, and for all bodies that are in memory at the same time.
#include <httplib.h>

#include <atomic>

#include "BackEnds.h"

namespace sprout::server {

class RequestReader {
 public:
  using Handler = std::function<void(const httplib::Request& from, Request request, httplib::Response&)>;
  // Hands every request that keeps the limits to `handle`, and refuses the others.
  void Attach(httplib::SSLServer& http, Handler handle);

 private:
  std::atomic<int64_t> held = 0;  // bytes of bodies
};

}  // namespace sprout::server
