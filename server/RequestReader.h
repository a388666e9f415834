#pragma once
// Reads requests from the network within fixed limits, which the HTTP library does not have: for the head,
// the body, the number of fields, and for all uploads that are in memory at the same time.
#include <httplib.h>

#include "BackEnds.h"
#include "Limits.h"
#include "Shares.h"

namespace sprout::server {

class RequestReader {
 public:
  using Handler = std::function<void(const httplib::Request& from, Request request, httplib::Response&)>;
  // Hands every request that keeps the limits to `handle`, and refuses the others. `takesFiles` decides by
  // the head whether more than a text may follow.
  void Attach(httplib::SSLServer& http, std::function<bool(const Request& head)> takesFiles, Handler handle);

 private:
  Shares uploads{MostHeld};
};

}  // namespace sprout::server
