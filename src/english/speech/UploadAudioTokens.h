#pragma once
// The forms with which a learner's recordings may be uploaded, one for each file, and a picture that comes
// with them.
#include <map>
#include <string>
#include <vector>

#include "engine/core/Value.h"

namespace sprout {

// JsonMap is false when a form lacks a field: the whole reply is unreadable then.
struct UploadAudioTokenInfo {
  std::vector<std::map<std::string, std::string>> tokens;
  std::string buffer;  // Base64
  bool JsonMap(const Value& data) { return Read(data, {"policy", "authorization"}); }

 protected:
  bool Read(const Value& data, std::initializer_list<const char*> keys);
};

struct EnglishUploadAudioTokenInfo : UploadAudioTokenInfo {
  bool JsonMap(const Value& data) {
    return Read(data, {"policy", "url", "host", "Signature", "OSSAccessKeyId", "key", "callback"});
  }
};

}  // namespace sprout
