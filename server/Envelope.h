#pragma once
// The form of all requests and replies: signatures on the one side, the envelope on the other.
#include <map>
#include <string>
#include <vector>

#include "Call.h"

namespace sprout::server {

// The salts that the build's settings give to every channel, and the keys of encrypted replies.
class Secrets {
 public:
  Secrets();

  // `header` gives a header's text, empty when it is missing; `target` is the path with its query, as sent.
  // Says what is wrong, or nothing.
  std::string Check(BackEnd backEnd, const std::string& target,
                    const std::function<std::string(const char*)>& header) const;
  std::string Encrypt(std::string_view text) const;

 private:
  std::map<int64_t, std::vector<std::string>> ofChannel;
  std::string song, pinyinCentre, key, start, logApplication, logRest;
};

constexpr int ClockTolerance = 600;  // seconds that a client's clock may be wrong
bool IsFresh(int64_t timestamp);

std::string WriteEnvelope(const Answer& answer);

}  // namespace sprout::server
