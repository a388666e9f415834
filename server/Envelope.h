#pragma once
// Checks the signatures of requests, and adds the usual fields to the data of a reply, such as the error
// code.
#include <map>
#include <string>
#include <vector>

#include "Call.h"

namespace sprout::server {

// Secrets from the build settings: the salts with which requests are signed, one for each channel (such as an
// app store), and the keys for encrypted replies.
class Secrets {
 public:
  Secrets();

  // Checks the signature of a request. Returns an error message, or an empty text if the signature is valid.
  // `header` returns the value of an HTTP header. `target` is the request's path with the query, exactly as
  // the client has sent it.
  std::string Check(BackEnd backEnd, const std::string& target,
                    const std::function<std::string(const char*)>& header) const;
  std::string Encrypt(std::string_view text) const;

 private:
  std::map<int64_t, std::vector<std::string>> ofChannel;
  std::string song, pinyinCentre, key, start, logApplication, logRest;
};

// Requests are accepted if the client's clock is wrong by up to so many seconds.
constexpr int ClockTolerance = 600;
bool IsFresh(int64_t timestamp);

std::string WriteEnvelope(const Answer& answer);

}  // namespace sprout::server
