#pragma once
// Checks the signatures of requests, and writes the envelopes of replies.
#include <map>
#include <string>
#include <vector>

#include "Call.h"

namespace sprout::server {

// The secrets from the build settings: the salts of each distribution channel and the keys for encrypted
// replies.
class Secrets {
 public:
  Secrets();

  // Checks a request's signature and returns an error text, or an empty one if it is valid. `header` returns
  // a header by name, and `target` is the path with its query exactly as sent.
  std::string Check(BackEnd backEnd, const std::string& target,
                    const std::function<std::string(const char*)>& header) const;
  std::string Encrypt(std::string_view text) const;

 private:
  std::map<int64_t, std::vector<std::string>> ofChannel;
  std::string song, pinyinCentre, key, start, logApplication, logRest;
};

constexpr int ClockTolerance = 600;  // the seconds by which a client's clock may be wrong
bool IsFresh(int64_t timestamp);

std::string WriteEnvelope(const Answer& answer);

}  // namespace sprout::server
